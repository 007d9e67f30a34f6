import type { FeatureRoutes } from '@/ui/navigation/route';

export const routes: FeatureRoutes = {};
