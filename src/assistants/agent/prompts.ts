import type { CopyKey } from '@/ui/copy/t';
import type { Fact } from './facts';

interface Prompt {
  text: CopyKey;
  /** What a plain answer fills in. */
  asksFor?: Fact;
}

/** What the agent says one after the other, one for each answer. */
export const ADVERTISER_AGENT_PROMPTS: readonly Prompt[] = [
  { text: 'RM_ADVERTISERAGENT_C2D30299' },
  { text: 'RM_ADVERTISERAGENT_63C925E8', asksFor: 'businessName' },
  { text: 'RM_ADVERTISERAGENT_998C73C5', asksFor: 'adress' },
  { text: 'RM_ADVERTISERAGENT_168A513C' },
  { text: 'RM_ADVERTISERAGENT_06B9D0C8', asksFor: 'category' },
  { text: 'RM_ADVERTISERAGENT_09DE4DDD' },
  { text: 'RM_ADVERTISERAGENT_B6C8E132', asksFor: 'title' },
  { text: 'RM_ADVERTISERAGENT_9F170F85' },
  { text: 'RM_ADVERTISERAGENT_F14F941F' },
  { text: 'RM_ADVERTISERAGENT_F0BC37BE' },
  { text: 'RM_ADVERTISERAGENT_7E3F9E9A' },
  { text: 'RM_ADVERTISERAGENT_56625B2B' },
  { text: 'RM_ADVERTISERAGENT_53E21DAE', asksFor: 'copywrite' },
  { text: 'RM_ADVERTISERAGENT_678EFA1E' },
  { text: 'RM_ADVERTISERAGENT_5C78F9F5' },
  { text: 'RM_ADVERTISERAGENT_5ED3BDE1' },
  { text: 'RM_ADVERTISERAGENT_9D98558F', asksFor: 'productName' },
  { text: 'RM_ADVERTISERAGENT_32EB0E96' },
  { text: 'RM_ADVERTISERAGENT_EEF848D0' },
  { text: 'RM_ADVERTISERAGENT_3427E7E7' },
  { text: 'RM_ADVERTISERAGENT_5ED3BDE1' },
  { text: 'RM_ADVERTISERAGENT_A86EE931', asksFor: 'name' },
  { text: 'RM_ADVERTISERAGENT_44A76A67', asksFor: 'target' },
  { text: 'RM_ADVERTISERAGENT_5CBAC1A3', asksFor: 'method' },
  { text: 'RM_ADVERTISERAGENT_03EE82E0', asksFor: 'host' },
  { text: 'RM_ADVERTISERAGENT_69246BB6', asksFor: 'organizer' },
  { text: 'RM_ADVERTISERAGENT_1455ACEA' },
  { text: 'RM_ADVERTISERAGENT_82FB08F5' },
  { text: 'RM_ADVERTISERAGENT_0CD07BA0' },
  { text: 'RM_ADVERTISERAGENT_BE3D5FC9' },
  { text: 'RM_ADVERTISERAGENT_7AEF3344' },
  { text: 'RM_ADVERTISERAGENT_167F4CAC' },
  { text: 'RM_ADVERTISERAGENT_CC74E1AC' },
  { text: 'RM_ADVERTISERAGENT_9F285FB2', asksFor: 'introduce' },
  { text: 'RM_ADVERTISERAGENT_A65385F0' },
  { text: 'RM_ADVERTISERAGENT_9F285FB2', asksFor: 'introduce' },
  { text: 'RM_ADVERTISERAGENT_2C438256' },
  { text: 'RM_ADVERTISERAGENT_81F769F6' },
  { text: 'RM_ADVERTISERAGENT_E53E380C' },
  { text: 'RM_ADVERTISERAGENT_BBC50028' },
  { text: 'RM_ADVERTISERAGENT_06F24E4E' },
  { text: 'RM_ADVERTISERAGENT_C09AF063' },
  { text: 'RM_ADVERTISERAGENT_461E69C8' },
  { text: 'RM_ADVERTISERAGENT_C29BE78D' },
];
