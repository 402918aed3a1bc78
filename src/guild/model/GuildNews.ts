/** What the log above the guild's chat tells of; the text is "chatfamilyitem" and the number. */
export const GuildNews = {
  Founded: 1,
  Joined: 2,
  Left: 3,
  Removed: 4,
  HandedOver: 5,
  Renamed: 6,
  Donated: 7,
  LevelReached: 8,
  /** Plus the position. */
  Appointed: 10,
} as const;
