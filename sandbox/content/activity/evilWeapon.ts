/*
 * Defines the evil weapon activity, where materials are handed in piece by piece to win a blade
 * card. Each weapon becomes five tiers, four pieces and one for the whole, tied together by the
 * same p5. The tiers go into a single activity on the combined schedule.
 */
import { WHOLE_WEAPON } from "@/activity/evilWeapon/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { itemOf } from "../advance/shared/RowBook";
import { pageScenery } from "../art/recipes/pageScenery";
import { skillIcon } from "../art/recipes/skillIcon";
import { defineContent } from "../build/defineContent";
import { card, chests, points } from "../shop/growthGoods";
import { calendar } from "./calendar";
import { COMBINED_CHAPTER } from "./combined";
import { activitiesFrom } from "./defineActivity";

/**
 * The order decides p5 and with it the cost: the weapon of card 3 comes first and is the cheapest.
 */
const WEAPONS = [3, 4, 2];
/** What the pieces of a weapon ask for. */
const OFFERINGS = [petSystem, rideSystem, wingSystem, bladeSystem].map(({ types }) => itemOf(types.grade ?? 0));

/**
 * For the second weapon p5 is 2, so each of the four pieces asks for 40 of its material. Pieces
 * give 40 points or chests(2) by turns, and the whole gives blade card 4.
 */
const weaponTiers = WEAPONS.flatMap((sonType, index) => {
  const p5 = index + 1;
  const count = 20 * p5;
  const pieces = OFFERINGS.map((tid, place) => ({
    title: "",
    target: count,
    p3: tid,
    p4: count,
    p5,
    rewards: place % 2 ? chests(p5) : points(20 * p5),
  }));
  return [...pieces, { title: "", p5, p6: WHOLE_WEAPON, rewards: card(bladeSystem, sonType) }];
});

const activities = activitiesFrom(COMBINED_CHAPTER, [
  {
    type: ActivityType.EvilWeapon,
    schedule: calendar.combined,
    describe: "邪兵出世",
    art: ["relic-blade", "red"],
    tiers: weaponTiers,
  },
]);

/**
 * The four icons and the four souls named in the text go with the four entries of OFFERINGS; a
 * change there needs both.
 */
export default defineContent(activities, {
  images: pageScenery({ evil_weapon: ["inferno", 0.6] }),
  sheets: {
    evilweapon: {
      group: "EvilWeaponView",
      frames: {
        ew_icon_1: skillIcon("sword-handle", "red"),
        ew_icon_2: skillIcon("sword-guard", "violet"),
        ew_icon_3: skillIcon("sword-blade", "orange"),
        ew_icon_4: skillIcon("relic-blade", "cyan"),
      },
    },
  },
  texts: {
    ew_1: "献上材料点亮四枚兵魂，即可收服邪兵",
    ew_3: "献上{}个{}",
    ew_hand_in: "献上",
    ew_handed_in: "已献上",
    ew_won: "已收服",
  },
});
