/** The number that leads to an activity is its entry group times this, plus its type. */
const GROUP_FACTOR = 100_000;

export const activityLink = (group: number, type: number): number => group * GROUP_FACTOR + type;

export const readActivityLink = (link: number): { group: number; type: number } => ({
  group: Math.trunc(link / GROUP_FACTOR),
  type: link % GROUP_FACTOR,
});
