export interface TermsSection {
  /** Unique within its document, for list keys only: numbers may be missing. */
  id: number;
  title: string;
  contents: string;
}

export interface TermsDocument {
  title: string;
  contents: readonly TermsSection[];
}
