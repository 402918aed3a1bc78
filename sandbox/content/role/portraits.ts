/*
 * Builds the portrait heads and frames a player can wear: their pictures, moving strips, keepsake
 * rows and the drop that brings the secret ones. One loop runs over both kinds, numbers each look
 * by its place in the list, draws it, animates it if its name is listed as lively, and registers
 * it with `keepsakes` as secret or composed. One more head, tied to a companion, is drawn and
 * registered by hand after the loop. Pictures, strips and secret tokens gather in module-level
 * collections, which the export reads once all that has run.
 */
import { IconManager } from "@/core/resources/IconManager";
import { Sex } from "@/core/utils/StringConst";
import { RoleJump } from "@/role/frame/RoleTab";
import { PortraitPart } from "@/role/personalize/protocol";
import { PLAIN_PORTRAIT, SHIKIGAMI_BOUND } from "@/role/personalize/rules";
import { EffectData } from "@/widgets/effects/EffectData";
import type { Picture } from "../art/picture";
import { portrait } from "../art/recipes/portrait";
import { defineContent, rowsBy } from "../build/defineContent";
import { DIVINE_IRON } from "../items/recipeIds";
import { FIRST_COMPANION } from "../shikigami/roster";
import { beast } from "../world/creatures/beast";
import { bird, brute } from "../world/creatures/hillFolk";
import { owl } from "../world/creatures/owl";
import { qilin } from "../world/creatures/qilin";
import { creatureFace } from "../world/creatures/recipes";
import { crowned } from "../world/creatures/regalia";
import { sprite } from "../world/creatures/sprite";
import { serpent, toad } from "../world/creatures/waterFolk";
import { GOLD } from "../world/inking";
import { headFrame } from "./headFrame";
import { Keepsakes, type Look } from "./Keepsakes";
import { livelyFrame, livelyHead } from "./livelyPortraits";

/**
 * Shared by the collars of several beasts; `RED` also colours part of the bird.
 */
const [JADE, RED] = [0x3dba94, 0xe8483a];
/**
 * Each look holds a name, a subject, a tone and a group. The place in the list becomes part of the
 * portrait's number, so new heads belong at the end; moving one would give its number to another
 * picture.
 */
const HEADS: Look[] = [
  ["青丘灵狐", creatureFace(beast(0xf5823c, { brushes: 1, collar: JADE })), "pink", 0],
  ["竹林隐士", creatureFace(brute(0xfaf6ee, {})), "jade", 0],
  ["月宫玉兔", creatureFace(sprite(0xffffff, "ears", 0xf5a0c0), 44), "blue", 0],
  ["镇山猛虎", creatureFace(beast(0xf8a030, { ears: "round", striped: true, eyes: 0x4fc860, collar: JADE })), "red", 1],
  ["东海苍龙", creatureFace(serpent(0x3f9ce6, 0xe6fbff, 0xf78ab8), 42), "cyan", 1],
  ["花果灵猴", creatureFace(brute(0xa8744a, { skin: 0xffcfa8 })), "orange", 0],
  [
    "衔蝉狸奴",
    creatureFace(beast(0xfff4e6, { mark: 0xf0a04c, pale: 0xffffff, eyes: 0x3fae7c, collar: RED })),
    "violet",
    0,
  ],
  ["碧潭金蟾", creatureFace(toad(0x6cc060, 0xf0903c), 42), "cyan", 0],
  ["守山玄熊", creatureFace(beast(0x6a4c40, { ears: "round", pale: 0xe0c09a, collar: GOLD })), "green", 0],
  [
    "啸月银狼",
    creatureFace(beast(0xb4c8e0, { mane: 0xe6f2ff, pale: 0xffffff, eyes: 0x3fd0e6, collar: JADE })),
    "blue",
    1,
  ],
  [
    "金鬃狻猊",
    creatureFace(beast(0xffc84c, { ears: "round", ruff: 0xf0783c, eyes: 0xe8384a, collar: JADE }), 42),
    "red",
    1,
  ],
  [
    "踏云白泽",
    creatureFace(crowned(beast(0xdccfff, { mark: 0xa862ee, pale: 0xffffff, eyes: 0xa862ee, collar: GOLD }), 0x3dba94)),
    "violet",
    1,
  ],
  ["司晨昴日", creatureFace(bird(0xfff6e2, 0xe0702c, RED), 32), "gold", 1],
  ["夜巡灵鸮", creatureFace(owl(0x8a6248, 0xf4e2c0, 0xffb02c)), "jade", 1],
  [
    "踏雪麒麟",
    creatureFace(qilin(0xf4f8ff, { mane: 0x6cc8ff, pale: 0xffffff, eyes: 0xe0a02c, tame: true }), 40),
    "cyan",
    2,
  ],
];
/** Exchanged for divine iron by those who have its companion. */
const BOUND_HEAD = {
  sonType: 20,
  companion: 1,
  look: ["小焰之约", creatureFace(FIRST_COMPANION.creature), "red", 1] satisfies Look,
};
/** A face fills its disc. */
const HEAD_ZOOM = 1.12;
/**
 * Numbered by place like the heads. A group above 0 also sets the frame with pearls when it is
 * drawn.
 */
const FRAMES: Look[] = [
  ["碧水青莲", "lotus", "jade", 0],
  ["灼灼桃华", "peach-blossom", "pink", 0],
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
  ["两仪生辉", "yin-yang", "gold", 2],
];
/** Each shows among the others once its token has fallen on the road. */
const SECRET = ["踏雪麒麟", "两仪生辉"];
/** The finest of both move. */
const LIVELY = ["东海苍龙", "踏云白泽", "金乌耀世", "星河入梦", ...SECRET];

/**
 * What sets the two kinds apart. The loop takes `looks` out and passes the remaining fields on
 * with each entry.
 */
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

/**
 * Filled by the loop and the calls below, so the export has to stay after them.
 */
const keepsakes = new Keepsakes();
const files: Record<string, Picture> = {};
const strips: Record<string, Picture[]> = {};
/**
 * Goods ids returned by `addSecret`. The loop has to finish before the drop row is of use, since
 * that row holds this same array.
 */
const secretTokens: number[] = [];

/** Draws a head or frame for the places that show it. */
function draw(masType: PortraitPart, sonType: number, [, subject, tone, group]: Look): Picture {
  // A head is a portrait zoomed to fill its disc. A frame takes its pearls from the group: 0 gives
  // none, 1 and 2 do.
  const art =
    masType === PortraitPart.Head
      ? portrait(subject, tone, { size: 72, zoom: HEAD_ZOOM })
      : headFrame(subject, tone, group > 0);
  // A frame needs one file. A head is looked up by sex as well, so the same picture is stored
  // under both names.
  if (masType === PortraitPart.Frame) files[IconManager.getFrameIcon(sonType)] = art;
  else for (const sex of [Sex.BOY, Sex.GIRL]) files[IconManager.getgameIcon(sex, sonType)] = art;
  // Returned so that the loop can hand the same picture to `enliven` and to `keepsakes`.
  return art;
}

/** Animates a head, on either sex, or a frame. */
function enliven(masType: PortraitPart, sonType: number, [, subject, tone]: Look, still: Picture): void {
  // `livelyHead` draws the head afresh for each moment and has no use for `still`; `livelyFrame`
  // lays its sparks over that finished picture.
  const isHead = masType === PortraitPart.Head;
  const frames = isHead ? livelyHead(subject, tone) : livelyFrame(still, tone);
  // The list with a single `undefined` lets a frame pass through the same loop once, under a name
  // without a sex.
  for (const sex of isHead ? [Sex.BOY, Sex.GIRL] : [undefined]) {
    strips[EffectData.getEffectFeature(masType, sonType, sex)] = frames;
  }
}

// Heads come first, then frames. Each kind starts with its plain portrait, which holds the number
// `PLAIN_PORTRAIT` itself.
for (const { looks, ...kind } of KINDS) {
  keepsakes.addPlain(kind.masType, PLAIN_PORTRAIT, `默认${kind.word}`);
  for (const [index, look] of looks.entries()) {
    // The first look takes the number right after the plain one, the second the next, and so on.
    const sonType = PLAIN_PORTRAIT + 1 + index;
    const art = draw(kind.masType, sonType, look);
    // `LIVELY` and `SECRET` match by name. Renaming a look in its list alone raises no error: it
    // would stop moving, or turn from a secret one into a composed one.
    const isLively = LIVELY.includes(look[0]);
    if (isLively) enliven(kind.masType, sonType, look, art);
    // Still looks leave `modulstr` undefined, so it is set just for those that had a strip made.
    const terms = { modulstr: isLively ? EffectData.getEffectFeature(kind.masType, sonType) : undefined };
    // Secret looks return the id of the token that unlocks them, which goes into the drop row
    // below; the others are registered as composed.
    if (SECRET.includes(look[0])) secretTokens.push(keepsakes.addSecret(kind, sonType, look, art, terms));
    else keepsakes.addComposed(kind, sonType, look, art, terms);
  }
}

// Stands outside the list, so its number is set by hand and must differ from those the loop gives
// out, which end at `PLAIN_PORTRAIT` + 15 for heads. It must be drawn here too, as the loop never
// sees it.
draw(PortraitPart.Head, BOUND_HEAD.sonType, BOUND_HEAD.look);
keepsakes.addTrack(PortraitPart.Head, BOUND_HEAD.sonType, BOUND_HEAD.look, {
  cost: `${DIVINE_IRON},5`,
  p2: SHIKIGAMI_BOUND,
  p3: BOUND_HEAD.companion,
  p4: 1,
  desc: "收服灵狐小焰后可兑换",
});

/**
 * Holds both secret tokens, one for a head and one for a frame. The chance is per mille of each
 * kill, so 0.5 means about one kill in 2000.
 */
const drops = [{ id: 30901, fromLevel: 40, chance: 0.5, goods: secretTokens }];

export default defineContent(keepsakes.content, {
  tables: { droptemp: rowsBy("id", drops) },
  files,
  strips,
  texts: {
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
    personalize_group_2: "奇遇",
    personalize_group_lively: "灵动",
    personalize_power: "战力 <font color=#f5c65a>{}</font>",
    personalize_exchange: "兑换 ×{}",
    personalize_show: "展示",
    personalize_max: "已满级",
  },
});
