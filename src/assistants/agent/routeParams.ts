/** What a caller knows already of the advertiser. */
export interface AgentSeedContext {
  companyName?: string;
  location?: string;
  category?: string;
  agencyCode?: string;
  locationDetail?: string;
}

export interface AdvertiserAgentRouteParams {
  /** "event" greets who has a shop and wants an event, "register" who has none yet. */
  entry?: 'register' | 'event';
  /** Asks for the microphone as soon as the page is there. */
  consentRequired?: boolean;
  /** With "register": listens at once, where the phone allows it. */
  autoStart?: boolean;
  seedContext?: AgentSeedContext;
  /** Where the member came from. */
  source?: string;
  returnTo?: string;
}
