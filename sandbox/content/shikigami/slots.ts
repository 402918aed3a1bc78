/*
 * Defines what the slots need around their skills: the rows for stepping up, the goods that pay
 * for it, the opening chapters, packs, page pictures and texts. The loop over SLOTS fills the row
 * book as the module loads, and this has to happen before defineContent takes book.content at the
 * end. Element names and moods are matched to the slots by position, not by element number, so
 * their order must follow that of SLOTS. Goods ids come from SkgmGoods, which keeps costs, packs
 * and the preview on the same items.
 */
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { GuideId } from "@/core/guide/GuideId";
import { HOUR_SECONDS } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { SourceJump } from "@/items/tips/protocol";
import { slotScenery } from "@/shikigami/frame/shikigamiPictures";
import { ShikigamiJump, ShikigamiSwitch, SkgmType } from "@/shikigami/model/protocol";
import { FOR_MONEY, PackType } from "@/shop/packs/rules";
import { frameMetrics } from "@/widgets/theme/tokens";
import { RowBook } from "../advance/shared/RowBook";
import { shades } from "../art/color";
import { atResolution } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { textBadge } from "../art/recipes/badge";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageTitle } from "../art/recipes/lettering";
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { guideList } from "../guide/guideList";
import { definePacks } from "../shop/definePacks";
import { SLOTS } from "./roster";
import { SkgmChapter, SkgmGoods } from "./supplies";

/**
 * The top step. Tables made by perStep run over the steps before it, 0 to 8, as there is nothing
 * to gain beyond 9.
 */
const LAST_STEP = 9;
/**
 * One name per slot, in the order of SLOTS. A slot beyond the list gets a seal with an empty text.
 */
const ELEMENTS = ["火", "冰", "雷", "毒", "暗", "光"];
/**
 * Also in the order of SLOTS; a slot beyond the list falls back to "night".
 */
const MOODS: readonly Mood[] = ["inferno", "frost", "mystic", "forest", "night", "dusk"];
/**
 * What remains of the frame under its header and its row of tabs, so the scenery follows when the
 * theme's measures change.
 */
const PAGE_HEIGHT = frameMetrics.height - frameMetrics.headerHeight - frameMetrics.tabRowHeight;
const PREVIEW_DEW = 30;
/**
 * The chapter that the condition of both growth packs names.
 */
const PACKS_FROM = 22;
/** Chapters without another guide, by which a slot may have reached its cap. */
const STEP_LESSONS = [18, 42];

const book = new RowBook();
/**
 * Writes pairs of step and amount, parted by bars. For p6, with 5 * (step + 1), this gives
 * "0,5|1,10" and so on up to "8,45"; for p7 it ends with "8,18".
 */
const perStep = (amount: (step: number) => number) =>
  Array.from({ length: LAST_STEP }, (_, step) => `${step},${amount(step)}`).join("|");

// Adds one row per slot, the same but for sonType. Each step costs one knot and one jade, whatever
// the step.
for (const { element: sonType } of SLOTS) {
  book.addRow({
    masType: SkgmType.Step,
    sonType,
    maxgrade: LAST_STEP,
    cost: `${SkgmGoods.knot},1|${SkgmGoods.jade},1`,
    p5: "1,1,1",
    p6: perStep((step) => 5 * (step + 1)),
    p7: perStep((step) => 2 * (step + 1)),
    p8: 1,
  });
}

/**
 * Shared by the three goods, which spread it before their art. The jump ids are joined into one
 * string with commas.
 */
const source = { jumpid: [SourceJump.Road, SourceJump.ChapterBoss].join(), fucjumpid: ShikigamiJump.Slots };
const goods = defineGoods([
  {
    tid: SkgmGoods.dew,
    name: "灵犀露",
    qua: 4,
    desc: "式神最爱的甘露，用于提升式神位置的等级。",
    surplus: 4,
    ...source,
    art: goodsIcon("dew", "cyan"),
  },
  {
    tid: SkgmGoods.knot,
    name: "同心结",
    qua: 5,
    desc: "式神位置进阶所需，心意相通方能更进一步。",
    surplus: 20,
    ...source,
    art: goodsIcon("knot", "red"),
  },
  {
    tid: SkgmGoods.jade,
    name: "通灵玉",
    qua: 5,
    desc: "式神位置进阶所需，温润有灵。",
    surplus: 20,
    ...source,
    art: goodsIcon("ammonite-fossil", "jade"),
  },
]);

/**
 * The preview's reward is written as item and amount, so it uses the dew's id from SkgmGoods
 * rather than a number of its own.
 */
const functions = defineFunctions([
  { id: ShikigamiSwitch.Main, name: "式神", opens: atChapter(SkgmChapter.Companions) },
  {
    id: ShikigamiSwitch.Summons,
    name: "暗光式神",
    opens: atChapter(SkgmChapter.Summons),
    preview: {
      desc: "暗与光的式神应召而来",
      art: medallion("moon", "", { size: 120, tone: "violet" }),
      reward: `${SkgmGoods.dew},${PREVIEW_DEW}`,
    },
  },
]);

/**
 * The id leaves ten numbers to each group: group 11 gives the type's thousand plus 111. Groups
 * must stay below 100, or the id would run into the thousand of the next type.
 */
const growthPack = (group: number, name: string, price: number, goods: string) => ({
  tid: PackType.Push * 1000 + group * 10 + 1,
  mastype: PackType.Push,
  sontype: group,
  name,
  icon: "pack_growth",
  desc: "式神成长，一步登云",
  type1: ConditionType.Chapter,
  value1: PACKS_FROM,
  buytype: Currency.point,
  price,
  p3: 200,
  p6: "growth",
  goods,
});

/**
 * The two growth packs are bought with points from a given chapter on. The third is a gift for
 * stepping up, tied to SkgmType.Step by its sontype, sold for money and limited to four hours.
 */
const packs = definePacks([
  growthPack(11, "甘露礼包", 120, `${SkgmGoods.dew},300|${Currency.gold},100000`),
  growthPack(12, "通灵礼包", 160, `${SkgmGoods.knot},30|${SkgmGoods.jade},15`),
  {
    tid: PackType.UpgradeGift * 1000 + 206,
    mastype: PackType.UpgradeGift,
    sontype: SkgmType.Step,
    name: "式神进阶贺礼",
    icon: "pack_growth",
    desc: "式神更进一步，限时相贺",
    buytype: FOR_MONEY,
    price: 6,
    p2: 18,
    p6: "growth",
    p3: 4,
    duration: 4 * HOUR_SECONDS,
    goods: `${SkgmGoods.dew},200|${SkgmGoods.knot},20|${Currency.gold},100000`,
  },
]);

/** The elements' seals, under the names that begin with a prefix. */
const seals = (prefix: string) =>
  Object.fromEntries(
    SLOTS.map(({ element, tone }, index) => [
      prefix + element,
      textBadge(ELEMENTS[index] ?? "", shades(tone).base, { shape: "flower", size: 44 }),
    ]),
  );

/**
 * The name from slotScenery ends in "_jpg", and only that ending is turned into a file extension.
 * Each element has its own seed, so two slots don't depend on the mood alone to differ, and the
 * picture is made at three quarters of the resolution.
 */
const sceneries = SLOTS.map(({ element }, index) => {
  const landscape = backdrop(MOODS[index] ?? "night", {
    height: PAGE_HEIGHT,
    pagoda: false,
    orb: false,
    seed: `skgm${element}`,
    dim: 0.55,
  });
  return [slotScenery(element).replace(/_jpg$/, ".jpg"), atResolution(landscape, 0.75)];
});

/**
 * The lesson on steps is entered for chapters 18 and 42 alike. The seals are drawn for two sheets
 * under different prefixes, "skgm_type_" and "skg_", so code that shows a seal has to use the
 * prefix of the sheet it has loaded.
 */
export default defineContent(functions, book.content, goods, packs, {
  tables: {
    chapter_guide: guideList(Object.fromEntries(STEP_LESSONS.map((chapter) => [chapter, { gid: GuideId.SkgmStep }]))),
  },
  images: Object.fromEntries(sceneries),
  sheets: {
    shikigami: {
      group: UIConst.SHIKIGAMI,
      frames: {
        ...seals("skgm_type_"),
        skgmp_all: textBadge("全", "jade", { shape: "flower", size: 44 }),
        skgmp_title: pageTitle("式神"),
        skgm_lineup: goodsIcon("crossed-swords"),
        skgm_zhenfa: goodsIcon("yin-yang"),
      },
    },
    // For tips and offers, which show one companion without the frame's pictures.
    game: { group: SECOND_WAVE_GROUP, lossy: true, frames: seals("skg_") },
  },
  json: { output: { [ShikigamiJump.Slots]: "式神" } },
  texts: {
    shikigami_tab_slots: "式神",
    shikigami_slot_active: "该位置已经激活",
    shikigami_slot_ready: "有式神愿意随你同行",
    shikigami_slot_empty: "还没有这一系的式神",
    shikigami_step_due: "已达本阶等级上限，请先进阶",
    shikigami_step_opens: "进阶后等级上限提升至{}级",
    shikigami_step_preview: "进阶预览",
    shikigami_skill_level: "技能等级",
    shikigami_skill_grows: "式神位置每进一阶，技能提升一级。",
    shikigami_magic_grows: "式神位置每进一阶，出战式神的秘术「{}」提升一级。",
    shikigami_star_condition: "指定式神达到{}星",
    shikigami_dark_condition: "拥有{}名暗系式神",
    shikigami_light_condition: "拥有{}名光系式神",
    shikigami65: "等级上限",
    shikigami125: "式神上阵",
    shikigami171: "式神",
    mount21: "激活",
    blood5: "进阶",
    novice1: "一键提升，式神更强",
    novice3: "去看看式神",
    novice26: "点击进阶，突破上限",
    novice30: "激活它，让它同行",
    novice31: "一键派出最强的式神",
  },
});
