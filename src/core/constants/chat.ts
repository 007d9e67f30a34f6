export const chatType = {
  myChat: 'myChat',
  friChat: 'friChat',
  exitMessage: 'exitMessage',
  inviteMessage: 'inviteMessage',
  dateMessage: 'dateMessage',
  sendInChatImage: 'sendInChatImage',
  recvInChatImage: 'recvInChatImage',
  sendInChatVideo: 'sendInChatVideo',
  recvInChatVideo: 'recvInChatVideo',
} as const;

export const roomType = { private: 'private', group: 'group', own: 'own' } as const;

export const chatContentsType = { emoticon: 'emoticon', more: 'more', keyboard: 'keyboard', empty: 'empty' } as const;

export const TOPCHATCONTENT = { chat: 'chat', friend: 'friend' } as const;
export type TopChatContent = keyof typeof TOPCHATCONTENT;

/** How far a sent message has come. */
export const isLoaded = { true: 'true', loading: 'loading', false: 'false' } as const;

export const CHAT_LIST_BUNDLE_CNT = 20;
