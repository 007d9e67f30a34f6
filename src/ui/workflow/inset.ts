export const WORKFLOW_CONTENT_MAX_WIDTH = 560;

/** The space at both sides of a workflow screen. */
export function getWorkflowHorizontalInset(width?: number): number {
  return Math.max(24, Math.min(Math.round((Number(width) || 360) * 0.08), 40));
}
