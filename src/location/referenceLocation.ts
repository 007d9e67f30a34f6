/** The place that is named where nobody knows yet where the member is. */
export const SMALL_MERCHANT_REFERENCE_LOCATION = Object.freeze({
  label: '서울시청',
  fullLabel: '서울특별시 중구 서울시청',
  roadAddress: '서울특별시 중구 세종대로 110',
  latitude: 37.5665,
  longitude: 126.978,
  radiusKm: 3,
});
