import type { ComponentType } from 'react';
import type { IconChoice } from '@/platform/glyph';

/** What the choice of a body may ask of it. */
export interface TabOptions {
  /** Which of the advertiser's tabs a preview stands for. */
  section?: 'events' | 'participation' | 'chat' | 'ai' | 'account';
  advertiserMode?: boolean;
}

/** What Home hands to every tab; each takes what it needs. */
export interface TabBodyProps extends TabOptions {
  /** Told whether the content has been scrolled away from its top. */
  setIsScrollDown: (isScrolledDown: boolean) => void;
  /** Told whether the content could use the room of the switch between member and advertiser. */
  setNeedsRoom: (needsRoom: boolean) => void;
  /** Whether it has that room. */
  hasRoom: boolean;
  /** When this tab last loaded its list; outlives the tab itself. */
  lastLoadTime?: number;
  setLastLoadTime: (time: number) => void;
  userLogOut: () => Promise<void>;
  onStartAdvertiser: () => void;
  /** Whether the server confirmed the member as an advertiser. */
  authorized: boolean;
}

type BarIcon =
  | { icon: Extract<IconChoice, { family?: undefined }>['name']; iconFamily?: undefined }
  | { icon: Extract<IconChoice, { family: 'ionicons' }>['name']; iconFamily: 'ionicons' };

/** How a bar offers a tab. */
export type TabInBar = BarIcon & {
  label: string;
  /** Where seven tabs side by side leave no room for the label. */
  shortLabel?: string;
  /** Names the content under the tab. */
  stack: string;
};

export interface FeatureTab {
  /** Loaded when it is first opened: see ui/lazy.tsx. */
  body: ComponentType<TabBodyProps>;
  inBar?: TabInBar;
  /**
   * What Home puts above it: the tab's name, the name with a shortcut to the chat, or the choice between rooms and
   * friends. Nothing where the body has a header of its own.
   */
  header?: 'title' | 'shortcut' | 'chat';
}

/** The tabs of one feature. Who sees which of them, and in which order, the shell says. */
export type FeatureTabs<Name extends string> = Readonly<Record<Name, FeatureTab>>;
