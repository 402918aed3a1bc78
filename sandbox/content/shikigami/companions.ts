/*
 * Builds the base content of the companions and of the elements' slots: upgrade rows, card goods,
 * surplus recipes, pictures, voices and small talk. `addSlot` and `addCompanion` fill the shared
 * `book` as the module loads, and only then is `book.content` exported. The number from
 * `companionCard` ties a card's row, goods and recipe together. Columns of other subjects, such as
 * awakening or artifacts, come in through `furtherColumns`, so a card's row is written once and
 * not patched later.
 */
import { avatarCodeOf } from "@/core/goods/avatarCodes";
import { BagType } from "@/core/goods/BagType";
import { IconManager } from "@/core/resources/IconManager";
import { LOTTERY_JUMP } from "@/draw/universe/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { PALACE_JUMP } from "@/pvp/skyPalace/palace";
import type { PopData } from "@/shikigami/model/ChatPops";
import { ShikigamiCondition, ShikigamiJump, SkgmType } from "@/shikigami/model/protocol";
import { isSummonType } from "@/shikigami/model/rules";
import { ShikigamiArt, voiceOf } from "@/shikigami/shikigamiArt";
import { basicAttrs, RowBook } from "../advance/shared/RowBook";
import { alpha, BLACK } from "../art/color";
import { animate, swell } from "../art/effects/animate";
import { vertical } from "../art/gradients";
import { glint } from "../art/ornaments";
import { picture } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { rect } from "../art/svg";
import { chime } from "../audio/effects";
import { flute } from "../audio/instruments";
import { defineContent } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { COINS_PER_QUALITY, surplusRecipe } from "../items/surplus";
import { creatureMapSheets, joyfulScreenSheets } from "../world/creatures/recipes";
import { joinSheets } from "../world/figureSheets";
import { furtherColumns } from "./furtherColumns";
import { cardLikeness, likeness } from "./likeness";
import { COMPANIONS, type Companion, companionCard, modelOf, SLOTS, type SlotRecipe } from "./roster";
import { cardSkillIds, slotSkillId } from "./skills";
import { SkgmGoods } from "./supplies";

const TOP_STAR = 10;
const TOP_LEVEL = 200;
const ATTACK_PER_LEVEL = 2;

const book = new RowBook();

function addSlot({ element: sonType, skill }: SlotRecipe): void {
  const slot = { masType: SkgmType.Slot, sonType };
  // A slot of a summon type keeps its skill in `p4` and leaves `skillid` unset; for the others it
  // is the reverse.
  const skillColumn = isSummonType(sonType) ? { p4: slotSkillId(sonType) } : { skillid: slotSkillId(sonType) };
  book.addRow({
    ...slot,
    ...skillColumn,
    sort: sonType,
    maxgrade: TOP_LEVEL,
    cost: `${SkgmGoods.dew}`,
    attrid: book.addAttrs(slot, [basicAttrs(ATTACK_PER_LEVEL)]),
    p10: skill.sound,
  });
}

function addCompanion(companion: Companion): void {
  const { id: sonType, element, name, quality: qua } = companion;
  const skills = cardSkillIds(companion);
  const card = { masType: SkgmType.Card, sonType };
  const tid = companionCard(sonType);
  // Quality 5 gives 15, and twice that, 30, as `shikigami_atk`. A quality of 2 would give nothing.
  const attack = 5 * (qua - 2);

  // The power of god force is counted apart, by `getGodCap`.
  const firstStar = { ...attributeRecord({ ...basicAttrs(attack), shikigami_atk: 2 * attack }), god_force: qua };

  // `furtherColumns` is spread last, so a column that a subject sets replaces one of the same name
  // above it, even with undefined. `preMasType` and `hide`, for instance, are present but
  // undefined for ordinary companions.
  book.addRow({
    ...card,
    name,
    qua,
    sort: sonType,
    icon: sonType,
    maxgrade: TOP_STAR,
    modulstr: modelOf(companion),
    cost: `${tid},1`,
    attrid: book.addAttrs(card, [firstStar]),
    skillid: skills.plain,
    p1: element,
    p5: skills.magic,
    ...furtherColumns(companion),
  });
  // The goods tell where a card is found: companions marked `ofGodware` name only the palace, the
  // others the bosses, the road and the draw. `p7` joins the avatar code, the model and the
  // companion's number in one string.
  book.goods.push({
    tid,
    name,
    qua,
    desc: `结下契约后，式神「${name}」将随你一同战斗。`,
    resolve: 1,
    nbtype: BagType.Cards,
    masttype: SkgmType.Card,
    sontype: sonType,
    p6: sonType,
    p7: `${avatarCodeOf(SkgmType.Card)},${modelOf(companion)},${sonType}`,
    jumpid: (companion.ofGodware ? [PALACE_JUMP] : [SourceJump.ChapterBoss, SourceJump.Road, LOTTERY_JUMP]).join(),
    fucjumpid: ShikigamiJump.Stars,
    art: likeness(companion.creature, 64),
  });
  book.recipes.push(surplusRecipe(tid, COINS_PER_QUALITY * qua, [ShikigamiCondition.SpentCard, 1], sonType));
  book.files[IconManager.getShikigamiCard(sonType)] = cardLikeness(companion.creature, 140);
  book.files[IconManager.getShikigamiName(sonType)] = lettering(name, { size: 28, upright: true });
}

for (const slot of SLOTS) addSlot(slot);
for (const companion of COMPANIONS) addCompanion(companion);

/**
 * Lines are kept in two ways, by companion and by element. Of an element's two entries only the
 * second names a chapter, 20.
 */
const smallTalk: PopData = {
  shikigami: Object.fromEntries(COMPANIONS.map(({ id, lines, linesAt }) => [id, { txts: lines, maps: linesAt }])),
  position: Object.fromEntries(
    SLOTS.map(({ element }) => [element, [{ txts: ["有我在呢！"] }, { chapter: 20, txts: ["我们越来越强啦。"] }]]),
  ),
};

/**
 * Each voice is worked out from the id, so it stays the same from build to build: 12 gives the
 * notes 5, 6 and 9. The three remainders repeat together only after 105 ids.
 */
export default defineContent(book.content, {
  json: { shikigami_pop: smallTalk },
  sounds: Object.fromEntries(
    COMPANIONS.map(({ id }) => [voiceOf(id), chime([3 + (id % 5), 6 + (id % 3), 4 + (id % 7)], 0.13, flute)]),
  ),
  texts: { shikigami_calling: "已有式神应召在场", shikigami_step_level: "达到{}级后可进阶", store111: "已达最高阶" },
  staticData: { FOLLOW_SPEED_MAX: 9, SHIKIGAMI_COMM_CD: 2000 },
  animations: joinSheets(
    ...COMPANIONS.flatMap((each) => [
      creatureMapSheets(modelOf(each), each.creature, each.scale),
      joyfulScreenSheets(modelOf(each), each.creature),
    ]),
  ),
  sheets: {
    main: {
      frames: {
        game_skgm_cd_bg: picture(44, 6, () => rect(0, 0, 44, 6, { rx: 3, fill: alpha(BLACK, 0.65) })),
        game_skgm_cd: picture(42, 4, () => rect(0, 0, 42, 4, { rx: 2, fill: vertical(0xfff0b0, 0xf0a830) })),
      },
    },
  },
  strips: { [ShikigamiArt.ready]: animate(60, 20, 6, (time) => glint(-20 + 44 * time, 0, 4 + 5 * swell(time))) },
});
