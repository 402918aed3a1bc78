import type { AttributeTemp, ForgeTemp, UpgradeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { RecipeKind } from "@/items/compose/rules";
import { RoleJump } from "@/role/frame/RoleTab";
import { PortraitPart } from "@/role/personalize/protocol";
import { PLAIN_PORTRAIT, SHIKIGAMI_BOUND } from "@/role/personalize/rules";
import { shades, type Tone } from "../art/color";
import { metal } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { type Picture, picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { portrait } from "../art/recipes/portrait";
import { circle, polar, times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineGoods, type GoodsRecipe } from "../core/goods/defineGoods";
import { upgradeId, upgradeTrack } from "../core/upgradeTrack";
import { ComposeCategory, DIVINE_IRON } from "../items/recipeIds";

type Look = [name: string, subject: Subject, tone: Tone, group: number];

const TOP_GRADE = 5;
const PEARLS = 16;
const HEADS: Look[] = [
  ["青丘灵狐", "emoji:fox", "pink", 0],
  ["竹林隐士", "emoji:panda", "jade", 0],
  ["月宫玉兔", "emoji:rabbit-face", "blue", 0],
  ["镇山猛虎", "emoji:tiger-face", "orange", 1],
  ["东海苍龙", "emoji:dragon-face", "cyan", 1],
  ["花果灵猴", "emoji:monkey-face", "orange", 0],
  ["衔蝉狸奴", "emoji:cat-face", "violet", 0],
  ["碧潭金蟾", "emoji:frog", "cyan", 0],
  ["守山玄熊", "emoji:bear", "green", 0],
  ["啸月银狼", "emoji:wolf", "blue", 1],
  ["金鬃狻猊", "emoji:lion", "red", 1],
  ["踏云白泽", "emoji:unicorn", "violet", 1],
  ["司晨昴日", "emoji:chicken", "gold", 1],
  ["夜巡灵鸮", "emoji:owl", "jade", 1],
];
/** Exchanged for divine iron by those who have its companion. */
const BOUND_HEAD = { sonType: 20, companion: 1, look: ["小焰之约", "emoji:fire", "red", 1] satisfies Look };
const FRAMES: Look[] = [
  ["碧水青莲", "lotus", "jade", 0],
  ["灼灼桃华", "spiral-bloom", "pink", 0],
  ["紫电惊雷", "focused-lightning", "violet", 0],
  ["赤焰焚天", "flame", "red", 1],
  ["寒江飞雪", "snowflake-1", "cyan", 0],
  ["幽篁听雨", "bamboo", "green", 0],
  ["丹枫映霞", "maple-leaf", "orange", 0],
  ["沧海明月", "moon", "blue", 0],
  ["金乌耀世", "sun", "gold", 1],
  ["苍龙盘云", "dragon-head", "cyan", 1],
  ["星河入梦", "polar-star", "violet", 1],
  ["玉蝶寻芳", "butterfly", "pink", 1],
  ["青锋问道", "broadsword", "jade", 1],
  ["凤羽流光", "feather", "orange", 1],
  ["碧海潮生", "big-wave", "blue", 1],
];

/** A ring with its emblem on top and a smaller one on either side below. A rare one is set with pearls. */
function ring(subject: Subject, tone: Tone, isRare: boolean): Picture {
  const pearl = (index: number) =>
    circle(...polar(48, 48, 39, (index * 360) / PEARLS), 3.4, { fill: metal("gold"), stroke: shades(tone).dark });
  return picture(
    96,
    96,
    circle(48, 48, 38, { fill: "none", stroke: shades(tone).dark, strokeWidth: 8 }),
    circle(48, 48, 38, { fill: "none", stroke: metal(tone), strokeWidth: 5 }),
    isRare && times(PEARLS, pearl),
    emblem(subject, 48, 12, 24, tone),
    ...[16, 80].map((x) => emblem(subject, x, 72, 18, tone)),
  );
}

const KINDS = [
  { masType: PortraitPart.Head, looks: HEADS, word: "头像", firstGoods: 500530900, sub: 102, jump: RoleJump.Heads },
  {
    masType: PortraitPart.Frame,
    looks: FRAMES,
    word: "头像框",
    firstGoods: 500530920,
    sub: 103,
    jump: RoleJump.HeadFrames,
  },
];

const rows: UpgradeTemp[] = [];
const attrtemp: Record<number, AttributeTemp> = {};
const tokens: GoodsRecipe[] = [];
const recipes: ForgeTemp[] = [];
const files: Record<string, Picture> = {};

/** Adds the grades of a head or frame and its picture, which it returns. */
function addEntry(masType: PortraitPart, sonType: number, look: Look, terms: Partial<UpgradeTemp>): Picture {
  const [name, subject, tone, group] = look;
  const strength = group + 1;
  const track = upgradeTrack({ masType, sonType, maxgrade: TOP_GRADE }, (grade) => {
    const attrid = upgradeId(masType, sonType, grade);
    attrtemp[attrid] = attributeRecord({ hp: 200 * strength * grade, atk: 10 * strength * grade });
    return { name, attrid, p6: group, p7: 1, sort: sonType, ...terms };
  });
  rows.push(...track);

  const art = masType === PortraitPart.Head ? portrait(subject, tone, { size: 72 }) : ring(subject, tone, group > 0);
  if (masType === PortraitPart.Frame) files[IconManager.getFrameIcon(sonType)] = art;
  else for (const sex of [Sex.BOY, Sex.GIRL]) files[IconManager.getgameIcon(sex, sonType)] = art;
  return art;
}

for (const { masType, looks, word, firstGoods, sub, jump } of KINDS) {
  rows.push(
    ...upgradeTrack({ masType, sonType: PLAIN_PORTRAIT, maxgrade: 1 }, () => ({
      name: `默认${word}`,
      desc: "初入仙途即可拥有",
    })),
  );

  for (const [index, look] of looks.entries()) {
    const [name, , tone, group] = look;
    const sonType = PLAIN_PORTRAIT + 1 + index;
    const tid = firstGoods + sonType;
    const strength = group + 1;
    const art = addEntry(masType, sonType, look, { cost: String(tid) });

    const sources = { outsrc: "背包合成", jumpid: String(BagJump.Compose), fucjumpid: jump };
    tokens.push({
      tid,
      name,
      qua: 4 + group,
      desc: `可激活或升级${word}“${name}”。`,
      masttype: masType,
      sontype: sonType,
      p1: masType,
      ...sources,
      art: goodsIcon(art, tone),
    });
    const cost = { mat1: SmeltGoods.essence, ct1: 40 * strength, mat4: Currency.gold, ct4: 20_000 * strength };
    recipes.push({ id: tid, mtype: RecipeKind.Compose, name, nmat: tid, p1: ComposeCategory.Others, p2: sub, ...cost });
  }
}

addEntry(PortraitPart.Head, BOUND_HEAD.sonType, BOUND_HEAD.look, {
  cost: `${DIVINE_IRON},5`,
  p2: SHIKIGAMI_BOUND,
  p3: BOUND_HEAD.companion,
  p4: 1,
  desc: "收服灵狐小焰后可兑换",
});

const goods = defineGoods(tokens);

export default defineContent({
  tables: { upgradetemp: rowsBy("tid", rows), attrtemp, goodstemp: goods.rows, forgetemp: rowsBy("id", recipes) },
  files: { ...files, ...goods.files },
  texts: {
    ...Object.fromEntries(KINDS.map(({ sub, word }) => [`smelting47_${sub}`, word])),
    112: "{}/{}",
    public019: "来源：{}",
    public153: "激活",
    upgradecard1: "升级",
    personalize05: "{} Lv.{}",
    personslize07_1: "是否消耗{}块神铁兑换该头像？",
    personslize07_2: "是否消耗{}块神铁升级该头像？",
    personalize_titles: "称号",
    personalize_heads: "头像",
    personalize_frames: "头像框",
    personalize_group_0: "常规",
    personalize_group_1: "珍藏",
    personalize_power: "战力 <font color=#f5c65a>{}</font>",
    personalize_exchange: "兑换 ×{}",
    personalize_show: "展示",
    personalize_max: "已满级",
  },
});
