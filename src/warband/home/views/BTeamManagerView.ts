import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, skin } from "@/engine";
import { BTeamManagerEnterItem } from "./BTeamManagerEnterItem";

/** Where the six places of the isle stand, by their number. Those that are still being built lie far off in the sky. */
const PLACES: readonly [x: number, y: number][] = [
  [20, 10],
  [300, 160],
  [50, 290],
  [300, 440],
  [195, 0],
  [370, 20],
];

const hubSkin = skin("BTeamManagerView", () => {
  const entries = PLACES.map(([x, y], index) => new BTeamManagerEnterItem(index + 1).set({ x, y }));
  return { root: group(FILL, ...entries), parts: { entries } };
});

/** The isle on which the band lives, with the ways to what it tends there. */
export class BTeamManagerView extends BaseUI<PartsOf<typeof hubSkin>> {
  constructor() {
    super("BTeamManagerView", hubSkin);
  }
}
