/** The one thing that an event is about: a menu item of the shop's kiosk, or a general topic. */
export interface CanonicalSubject {
  subjectType: 'menu' | 'product' | 'service' | 'general';
  subjectId: string | null;
  noticeTopic: string | null;
  /** "menu:1203" or "general:" and the topic. */
  canonicalSubjectKey: string;
  normalizedMenuIds: string[];
}
