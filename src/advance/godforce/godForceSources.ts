const ALWAYS_LISTED = [340, 149, 159, 153, 156, 170, 336, 236, 310, 240, 241, 360, 176, 385];

/** The type codes of the systems that the list of god force names, in its order. */
export const GOD_FORCE_SOURCES: readonly { type: number; switchId?: number }[] = [
  ...ALWAYS_LISTED.map((type) => ({ type })),
  { type: 378, switchId: 502 },
  { type: 386, switchId: 506 },
  { type: 392, switchId: 518 },
];
