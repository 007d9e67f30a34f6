/** The elections of which there are bulletins. */
export const ELECTION_DOCUMENT_SCOPES = [
  { id: 'local', label: '지방선거' },
  { id: 'assembly', label: '국회의원선거' },
  { id: 'presidential', label: '대통령선거' },
] as const;

export type ElectionDocumentScope = (typeof ELECTION_DOCUMENT_SCOPES)[number]['id'];

/** Stands on every summary that the service wrote itself. */
export const NEUTRAL_DOCUMENT_LABEL = '퀼로라 작성 요약';
