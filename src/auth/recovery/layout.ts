import { getLoginLayoutMetrics } from '@/auth/login/loginLayout';

/** The login's column, with texts that leave more room for the fields. */
export function getFormFlowLayoutMetrics(windowWidth: number) {
  const { isTablet, contentWidth } = getLoginLayoutMetrics(windowWidth);
  return { isTablet, contentWidth, titleFontSize: isTablet ? 38 : 34, descFontSize: isTablet ? 19 : 17 };
}
