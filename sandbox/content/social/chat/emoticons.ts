/*
 * Makes the emoticons in three sets: faces that everybody has, kittens that come as keepsakes, and
 * those that nobles have from a grade on. Each gets a sonType from the start of its set plus its
 * place in the list, and that number names its picture and its track. draw fills the shared files
 * record along the way, so the sets must be built before the export reads it. Rows for faces and
 * nobles go straight into upgradetemp, while the kittens' content comes from Keepsakes.
 */
import { IconManager } from "@/core/resources/IconManager";
import { EMOTICONS, NOBLE_EMOTICONS } from "@/social/chat/emoticonCodes";
import { ingots } from "../../art/emblems";
import { childFace, type Expression, heart, kittenFace } from "../../art/faces";
import { crackerString } from "../../art/festive";
import { emblem, type Subject } from "../../art/icon";
import { type Picture, picture, resized } from "../../art/picture";
import { defineContent, rowsBy } from "../../build/defineContent";
import { upgradeTrack } from "../../core/upgradeTrack";
import { Keepsakes, type Look } from "../../role/Keepsakes";

/**
 * Width and height of each picture, in the same units that emblem and resized take.
 */
const SIDE = 88;
/** The pictures before these are those of the maps' emoticons. */
const FIRST_FACE = 11;
/**
 * The sets must not run into each other, or a later picture would replace an earlier one. The 24
 * faces take 11 to 34, the kittens 101 to 108 and the nobles 201 to 208, so faces have room up to
 * 100.
 */
const FIRST_KITTEN = 101;
/**
 * This and CATS are the p4 of their rows and also end the text key of the tab's label, as in
 * chat_emoticons_2.
 */
const FACES = 2;
const CATS = 3;

/** Everybody has these. */
const FREE: [name: string, art: Expression | Picture][] = [
  ["微笑", { eyes: "glad", mouth: "smile" }],
  ["大笑", { eyes: "squeezed", mouth: "laugh" }],
  ["笑哭", { eyes: "glad", mouth: "laugh", sign: "tears" }],
  ["喜欢", { eyes: "loving", mouth: "laugh" }],
  ["飞吻", { eyes: "open", wink: "glad", mouth: "kiss", sign: "heart" }],
  ["得意", { eyes: "bored", mouth: "smirk", brows: "bold" }],
  ["酷", { eyes: "open", mouth: "smirk", brows: "fierce", sign: "stalk" }],
  ["调皮", { eyes: "open", wink: "glad", mouth: "cheeky" }],
  ["思考", { eyes: "open", mouth: "small", brows: "worried", sign: "fist" }],
  ["疑惑", { eyes: "open", mouth: "small", brows: "bold", sign: "question" }],
  ["无语", { eyes: "bored", mouth: "flat", sign: "dots" }],
  ["害羞", { eyes: "shut", mouth: "wavy", flush: 0xff5a6a }],
  ["委屈", { eyes: "wet", mouth: "sad", brows: "worried" }],
  ["大哭", { eyes: "shut", mouth: "wail", brows: "worried", sign: "streams" }],
  ["生气", { eyes: "open", mouth: "sad", brows: "fierce", sign: "anger", flush: 0xf4463a }],
  ["惊恐", { eyes: "wide", mouth: "scream", sign: "horror", flush: 0x7aa0e0 }],
  ["困", { eyes: "shut", mouth: "snore", sign: "sleep" }],
  ["流汗", { eyes: "glad", mouth: "wavy", sign: "sweat" }],
  ["财迷", { eyes: "greedy", mouth: "laugh" }],
  ["庆祝", crackerString],
  ["赞", { eyes: "open", wink: "glad", mouth: "smile", sign: "thumb" }],
  ["干杯", { eyes: "glad", mouth: "laugh", sign: "cup" }],
  ["抱拳", { eyes: "shut", mouth: "smile", sign: "salute" }],
  ["爱心", heart],
];

/**
 * Name, art, tone and rarity, in the order of Look. New kittens belong at the end, since the place
 * decides the sonType.
 */
const KITTENS: Look[] = [
  ["猫笑", kittenFace({ eyes: "open", mouth: "smile" }), "orange", 0],
  ["猫乐", kittenFace({ eyes: "glad", mouth: "laugh", sign: "tears" }), "orange", 0],
  ["猫爱", kittenFace({ eyes: "loving", mouth: "smile" }), "pink", 0],
  ["猫酷", kittenFace({ eyes: "bored", mouth: "smirk", brows: "bold" }), "jade", 0],
  ["猫亲", kittenFace({ eyes: "shut", mouth: "kiss", sign: "heart" }), "pink", 0],
  ["猫惊", kittenFace({ eyes: "wide", mouth: "scream" }), "violet", 1],
  ["猫哭", kittenFace({ eyes: "wet", mouth: "sad", sign: "tears" }), "blue", 1],
  ["猫怒", kittenFace({ eyes: "open", mouth: "sad", brows: "fierce", sign: "anger" }), "red", 1],
];

/** Nobles have these from a grade on. */
const NOBLES: [name: string, art: Subject, grade: number][] = [
  ["尊贵", "jade-seal", 1],
  ["闪耀", childFace({ eyes: "starry", mouth: "laugh" }), 1],
  ["腾龙", "dragon-head", 2],
  ["仙骥", "horse-head", 3],
  ["豪掷", ingots, 4],
  ["夺魁", "honour-roll", 5],
  ["凤鸣", "phoenix", 6],
  ["凯旋", "drum", 7],
];
const FIRST_NOBLE = 201;

/**
 * Has to stand above the sets below: they call draw while the module loads, and a const can't be
 * used before its line has run.
 */
const files: Record<string, Picture> = {};

/**
 * Stores the picture under the client's name for it and returns it too, because the kittens need
 * the same art for their goods.
 */
function draw(sonType: number, subject: Subject): Picture {
  const isSilhouette = typeof subject === "string";
  // A silhouette is drawn in gold at 76 of the 88, which leaves 6 on each side. Finished art is
  // only brought to size.
  const art = isSilhouette
    ? picture(SIDE, SIDE, () => emblem(subject, SIDE / 2, SIDE / 2, SIDE - 12, "gold"))
    : resized(subject, SIDE);
  files[IconManager.getEmotionIcon(sonType)] = art;
  return art;
}

const free = FREE.flatMap(([name, art], index) => {
  const sonType = FIRST_FACE + index;
  // Telling an expression from a picture by its eyes: 庆祝 and 爱心 are pictures already and go in as
  // they are.
  draw(sonType, "eyes" in art ? childFace(art) : art);
  return upgradeTrack({ masType: EMOTICONS, sonType, maxgrade: 1 }, () => ({ name, p4: FACES, sort: sonType }));
});

const nobles = NOBLES.flatMap(([name, art, grade], index) => {
  const sonType = FIRST_NOBLE + index;
  draw(sonType, art);
  // p1 holds the grade that is asked for: 腾龙, third in the list, becomes sonType 203 with p1 2.
  const row = { name, p1: grade, p4: NOBLE_EMOTICONS, sort: sonType };
  return upgradeTrack({ masType: EMOTICONS, sonType, maxgrade: 1 }, () => row);
});

const kind = { masType: EMOTICONS, word: "表情", firstGoods: 500530960, sub: 106 };
const keepsakes = new Keepsakes();
for (const [index, look] of KITTENS.entries()) {
  const sonType = FIRST_KITTEN + index;
  // look[1] is the kitten's face, and the drawn copy of it serves as both emoticon and icon.
  keepsakes.addComposed(kind, sonType, look, draw(sonType, look[1]), { p4: CATS });
}

export default defineContent(keepsakes.content, {
  tables: { upgradetemp: rowsBy("tid", [...free, ...nobles]) },
  files,
  texts: {
    [`chat_emoticons_${FACES}`]: "常用",
    [`chat_emoticons_${CATS}`]: "喵喵",
    [`chat_emoticons_${NOBLE_EMOTICONS}`]: "贵族",
  },
});
