/** The way of somebody who reads the terms first. */
export const MEMBER_SIGNUP_STAGES = ['약관 동의', '본인 확인', '정보 입력', '완료'];
