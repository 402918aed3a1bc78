/** The tabs of the line-up pop-up. Others join by `addHubTab("SkgmBattlePop", …)`; they open with the element shown. */
export const LineUpTab = { Cards: 1, Treasures: 2 } as const;
