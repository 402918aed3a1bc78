import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, type PartsOf, skin } from "@/engine";
import { BTeamManagerEnterItem } from "./BTeamManagerEnterItem";

/** Where the six places of the isle stand, by their number. */
const PLACES: readonly [x: number, y: number][] = [
  [60, 40],
  [330, 60],
  [40, 290],
  [320, 330],
  [60, 560],
  [330, 590],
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
