/** The tabs of the friends' frame. */
export const FriendTab = { Friends: 0, Recommended: 1, Attention: 2, Gifts: 3, Blacklist: 4 } as const;
