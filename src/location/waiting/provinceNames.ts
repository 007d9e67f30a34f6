/*
 * Pairs each province's `short` name with its `sido`.
 */
import { fromProvinces } from '../koreaRegions';

export const SIDO_FULL_NAME_BY_ALIAS = fromProvinces(({ short, sido }) => [short, sido]);
