/*
 * Defines one camp of ten floors for each edition that names one, and leaves maps, powers and
 * reward rows to defineEditionCamps.
 */
import { CAMP_REWARDS } from "@/activity/demonDisplay/rules";
import { wingSystem } from "@/advance/wings/wingSystem";
import { CampType } from "@/pve/campaign/camps";
import { defineContent } from "../../build/defineContent";
import { card, chests, gold, join, points } from "../../shop/growthGoods";
import { defineEditionCamps } from "../defineEditionCamps";
import { EDITIONS, OPENS_AT } from "./editions";
import { gourds, souls } from "./tasks";

/**
 * Five editions name a camp, so the maps are 33001 to 33005 and sp4 runs 3, 8, 13, 18, 23. The
 * defence begins at 33011, which leaves room for ten camps.
 */
export default defineContent(
  defineEditionCamps({
    type: CampType.DemonDisplay,
    firstMap: 33_001,
    names: EDITIONS.flatMap(({ camp }) => camp ?? []),
    floors: 10,
    power: { from: OPENS_AT - 2, step: 2 },
    sweepingVip: 6,
    guardsLater: 3,
    rewards: CAMP_REWARDS,
    // Floor 1 gives souls(25) and 15000 gold, floor 10 souls(70) and 60000.
    goods: (floor) => join(souls(20 + 5 * floor), gold(10_000 + 5000 * floor)),
    boxes: { 3: chests(3), 6: join(chests(5), gourds(3)), 10: join(card(wingSystem, 4), points(200)) },
  }),
);
