/** A company that introduces itself and its products. It sells nothing, and members learn of it like of other news. */
export const introducesCompany = ({ contentIntent }: { contentIntent?: string }): boolean =>
  contentIntent === 'company_promotion';
