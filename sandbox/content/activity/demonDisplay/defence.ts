/*
 * Defines the defence as a single camp of eighteen floors, built by the same defineEditionCamps as
 * the edition camps but with its own type, map and reward keys.
 */
import { DEFENCE_REWARDS } from "@/activity/demonDisplay/defence/rules";
import { CampType } from "@/pve/campaign/camps";
import { defineContent } from "../../build/defineContent";
import { chests, gold, join, points } from "../../shop/growthGoods";
import { defineEditionCamps } from "../defineEditionCamps";
import { OPENS_AT } from "./editions";
import { gourds, souls } from "./tasks";

/** The floors of this camp are the nodes of the defence. */
export default defineContent(
  defineEditionCamps({
    type: CampType.DemonDefence,
    firstMap: 33_011,
    names: ["群妖关"],
    floors: 18,
    power: { from: OPENS_AT - 4, step: 1.5 },
    sweepingVip: 8,
    guardsLater: 12,
    rewards: DEFENCE_REWARDS,
    // Node 1 gives souls(12) and 8000 gold, node 18 souls(46) and 59000. The boxes come at every
    // sixth node, the last one at the final node.
    goods: (node) => join(souls(10 + 2 * node), gold(5000 + 3000 * node)),
    boxes: { 6: join(gourds(3), chests(3)), 12: join(gourds(5), chests(5)), 18: join(gourds(10), points(150)) },
  }),
);
