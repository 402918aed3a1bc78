/** Who has whom on the list, who is there, and the picture between two rivals. */
export type FriendMark = "friend_icon1" | "friend_icon2" | "friend_icon3" | "online" | "offline" | "versus";

export const friendArt = (mark: FriendMark): string => `friend_json.${mark}_png`;
