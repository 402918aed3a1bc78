/** The tabs of the role frame. A feature adds its own with `addHubTab(UIConst.ROLE, { key, order: key, … })`. */
export const RoleTab = { Equipment: 0, Titles: 1, Heads: 2, HeadFrames: 3, ChatFrames: 4 } as const;

/** The go-to links to them. */
export const RoleJump = { Equipment: 901, Heads: 902, HeadFrames: 903, ChatFrames: 904 } as const;
