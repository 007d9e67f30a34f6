/** A page of another site may stand within ours only without its cookies. React knows the attribute, its types don't. */
export const FOREIGN = { credentialless: true };
