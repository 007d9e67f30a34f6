interface Stage {
  label: string;
  number: number;
  state: 'done' | 'current' | 'ahead';
}

/** Where the member stands; `currentStep` may come from route parameters and be anything. */
export function stagesOf(steps: unknown, currentStep: unknown): { stages: Stage[]; current: number; total: number } {
  const labels = (Array.isArray(steps) ? steps : []).filter(Boolean).map(String);
  const total = Math.max(labels.length, 1);
  const current = Math.max(1, Math.min(Number(currentStep) || 1, total));
  const stages = labels.map((label, place): Stage => {
    const number = place + 1;
    return { label, number, state: number < current ? 'done' : number === current ? 'current' : 'ahead' };
  });
  return { stages, current, total };
}
