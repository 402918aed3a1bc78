import { type Climb, mount, TOP_LAYER, type Tower } from "@/pve/puzzles/stairs/rules";

/**
 * The shortest way to the boss, as layers. More power never hurts, so of all ways over the same stairs only the best
 * counts.
 */
export function solveTower({ stairs }: Tower, { power, held }: Pick<Climb, "power" | "held">): number[] | undefined {
  const free = stairs.filter(({ layer }) => !held.includes(layer));
  let ways = new Map([["", { power, order: [] as number[] }]]);
  while (ways.size > 0) {
    const longer: typeof ways = new Map();
    for (const way of ways.values()) {
      for (const stair of free) {
        const left = way.order.includes(stair.layer) ? undefined : mount(way.power, stair);
        if (left === undefined) continue;
        const order = [...way.order, stair.layer];
        if (stair.layer === TOP_LAYER) return order;
        const key = order.toSorted().join();
        if (left > (longer.get(key)?.power ?? -1)) longer.set(key, { power: left, order });
      }
    }
    ways = longer;
  }
  return undefined;
}
