/** The switches that the core itself tests. A feature names its own in its `protocol.ts`. */
export const SwitchId = {
  RankLists: 241,
  GlobalChatChapter: 452,
  GlobalChatVip: 453,
  LocalChatChapter: 454,
  LocalChatVip: 455,
  CoupleChatChapter: 533,
  CoupleChatVip: 534,
  /** Her condition counts even after the unveil. */
  Athena: 566,
  /** Disabling it hides all paid content on iOS devices. */
  PayingOnIos: 30601,
  SpacetimeDoor: 32301,
} as const;
