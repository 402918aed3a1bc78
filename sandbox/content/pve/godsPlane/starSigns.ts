/*
 * Defines twelve star signs, one skill above them and the starlight that pays for the signs. Each
 * sign is bound to one model of the ride, wing, pet or talisman system, and its steps ask for that
 * model's stars and then, where the system has them, its awakenings. The rows and their attributes
 * gather in one shared `RowBook`, which the default export joins with the goods, the drop rule,
 * the pictures and the texts.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { IconManager } from "@/core/resources/IconManager";
import { sequence } from "@/core/utils/lists";
import { SourceJump } from "@/items/tips/protocol";
import { athenaArt } from "@/pve/athena/athenaArt";
import { AthenaTab, athenaJump } from "@/pve/athena/protocol";
import { PlaneTrack } from "@/pve/godsPlane/protocol";
import { AWAKE_STEP } from "@/pve/godsPlane/rules/starSigns";
import { LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { AWAKE_NEEDS } from "../../advance/shared/cardRows";
import { basicAttrs, itemOf, RowBook } from "../../advance/shared/RowBook";
import type { Tone } from "../../art/color";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { medallion } from "../../art/recipes/medallion";
import { skillIcon } from "../../art/recipes/skillIcon";
import { times } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { defineGoods } from "../../core/goods/defineGoods";
import { PLANE_CHAPTER } from "./plane";

/**
 * The item that belongs to the star sign track. The cost of the signs, the drop, the goods entry
 * and the veteran gift all use this id.
 */
const STARLIGHT = itemOf(PlaneTrack.StarSign);
/**
 * Sets the skill's top grade as well as the length of its attribute list and of its `p6`, which
 * need one entry for each grade.
 */
const TOP_SKILL = 10;
/**
 * The skill row refers to this number and the picture is filed under the path made from it, so
 * both must use the same one.
 */
const SKILL_ICON = 32_501;
/** In per mille of each kill. */
const STARLIGHT_CHANCE = 8;

/** The mansions of the moon, each over a model of these systems in turn. */
const SIGNS: readonly [name: string, icon: string, tone: Tone][] = [
  ["角宿", "deer-head", "jade"],
  ["亢宿", "dragon-head", "gold"],
  ["氐宿", "raccoon-head", "violet"],
  ["房宿", "rabbit", "red"],
  ["心宿", "fox", "orange"],
  ["尾宿", "tiger", "blue"],
  ["箕宿", "wind-hole", "cyan"],
  ["斗宿", "ursa-major", "silver"],
  ["牛宿", "bull", "gold"],
  ["女宿", "bat", "violet"],
  ["虚宿", "seated-mouse", "jade"],
  ["危宿", "swallow", "blue"],
];
/**
 * The order decides which system a sign belongs to. Twelve signs over four systems make three
 * rounds, so each system lends three models.
 */
const SYSTEMS = [rideSystem, wingSystem, petSystem, talismanSystem];

/**
 * `addAttrs` files the attributes here and returns what the row needs to refer to them, which is
 * why it is called while the row is being built.
 */
const book = new RowBook();
for (const [index, [name]] of SIGNS.entries()) {
  const id = { masType: PlaneTrack.StarSign, sonType: index + 1 };
  // The index picks the system in turn and the round picks the model: index 5 gives 5 % 4 = 1, the
  // wings, and model 1 + 1 = 2. The fallback to an empty object is there for the type, as the
  // remainder stays within the list.
  const { card, awake } = SYSTEMS[index % SYSTEMS.length]?.types ?? {};
  const son = 1 + Math.floor(index / SYSTEMS.length);
  // A step for each star of the model, and then for each of its awakenings.
  const needs = [...sequence(AWAKE_STEP, 1), ...(awake ? sequence(AWAKE_NEEDS.length, 1) : [])];
  // `maxgrade`, the attributes, `p5` and `p6` all follow `needs`, so they keep the same length.
  // Step 3 gives `basicAttrs(240)` and 15 in `p6`. In `p5` the count starts again at 1 for the
  // awakenings, so only the position after the first `AWAKE_STEP` entries tells them from the
  // stars.
  book.addRow({
    ...id,
    name,
    maxgrade: needs.length,
    cost: `${STARLIGHT}`,
    attrid: book.addAttrs(
      id,
      needs.map((_, step) => basicAttrs(80 * (step + 1))),
    ),
    p5: needs.map((need) => `${card},${son},${need}`).join("|"),
    p6: needs.map((_, step) => 5 * (step + 1)).join(),
  });
}
/**
 * Serves both as the key of the attributes and as the start of the row, so the two carry the same
 * type.
 */
const skill = { masType: PlaneTrack.StarSignSkill, sonType: 1 };
/**
 * Repeats the attack and life figures of the attributes below, so a change there must be made here
 * too. Step 3 reads 600 attack, 12000 life and 60%.
 */
const words = (step: number) => `攻击+${200 * step}，生命+${4000 * step}，星宿式神神力+${20 * step}%`;
const skillAttrs = book.addAttrs(
  skill,
  times(TOP_SKILL, (index) => ({ atk: 200 * (index + 1), hp: 4000 * (index + 1), desc: words(index + 1) })),
);
// The skill's attributes go into `p2`, while the signs keep theirs in `attrid`. Here `p6` holds
// the odd numbers from 1 to 19, as `step` counts from zero.
book.addRow({
  ...skill,
  name: "星命",
  icon: SKILL_ICON,
  maxgrade: TOP_SKILL,
  needgrade: 5,
  p2: skillAttrs,
  p6: times(TOP_SKILL, (step) => 2 * step + 1).join(),
});

/**
 * The item leads both ways: `jumpid` names the road, and `fucjumpid` the tab where starlight is
 * spent.
 */
const goods = defineGoods([
  {
    tid: STARLIGHT,
    name: "星辉",
    qua: 5,
    desc: "凝在夜露里的星光，可点亮星宿。",
    surplus: 4,
    jumpid: `${SourceJump.Road}`,
    fucjumpid: athenaJump(AthenaTab.StarSigns),
    art: goodsIcon("star-swirl", "cyan"),
  },
]);

/**
 * Starlight drops with a chance of 8 in 1000, and only from the level at which the plane's chapter
 * is reckoned, `PLANE_CHAPTER * LEVELS_PER_CHAPTER`. The sign pictures are numbered from one, like
 * `sonType`.
 */
export default defineContent(book.content, goods, {
  tables: {
    droptemp: {
      [PlaneTrack.StarSign]: {
        id: PlaneTrack.StarSign,
        chance: STARLIGHT_CHANCE,
        goods: [STARLIGHT],
        fromLevel: PLANE_CHAPTER * LEVELS_PER_CHAPTER,
      },
    },
  },
  config: { VETERAN_STAR_SIGN_GOODS: `${STARLIGHT},60` },
  files: {
    ...Object.fromEntries(
      SIGNS.map(([, icon, tone], index) => [athenaArt.sign(index + 1), medallion(icon, "", { size: 66, tone })]),
    ),
    [IconManager.getSkillIconByIcon(SKILL_ICON)]: skillIcon("star-swirl", "violet"),
  },
  texts: {
    athena_tab_signs: "星宿",
    star_sign_name: "{} · {}阶",
    star_sign_star: "需{}达到{}星",
    star_sign_awake: "需{}觉醒{}重",
    star_skill_steps: "星宿总阶数达到{}后可提升",
    star_skill_progress: "星宿总阶数：{}/{}",
  },
});
