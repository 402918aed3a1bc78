/** Something that residents talk about: a remark, or a remark and its answers. */
export interface Topic {
  lines: readonly string[];
  /** The chapters in which one would open the topic. */
  chapters?: readonly [from: number, to: number];
  /** The hours of the day. */
  hours?: readonly [from: number, to: number];
}

/** `{chapter}`, `{level}` and `{power}` are those of whoever opens the topic, and `{name}` is that person's name. */
export const topics: readonly Topic[] = [
  { lines: ["刚过第{chapter}关，这关的首领真硬", "恭喜恭喜", "我还卡着呢，求带"] },
  { lines: ["早啊各位道友", "早，先把日常清了"], hours: [6, 10] },
];
