import { IconManager } from "@/core/resources/IconManager";
import { EMOTICONS, NOBLE_EMOTICONS } from "@/social/chat/emoticonCodes";
import { emblem } from "../../art/icon";
import { type Picture, picture } from "../../art/picture";
import { defineContent, rowsBy } from "../../build/defineContent";
import { upgradeTrack } from "../../core/upgradeTrack";
import { Keepsakes, type Look } from "../../role/Keepsakes";

const SIDE = 88;
/** The pictures before these are those of the maps' emoticons. */
const FIRST_FACE = 11;
const FIRST_KITTEN = 101;
const FACES = 2;
const CATS = 3;

/** Everybody has these. */
const FREE: [name: string, icon: string][] = [
  ["微笑", "smiling-face-with-smiling-eyes"],
  ["大笑", "grinning-squinting-face"],
  ["笑哭", "face-with-tears-of-joy"],
  ["喜欢", "smiling-face-with-heart-eyes"],
  ["飞吻", "face-blowing-a-kiss"],
  ["得意", "smirking-face"],
  ["酷", "smiling-face-with-sunglasses"],
  ["调皮", "winking-face-with-tongue"],
  ["思考", "thinking-face"],
  ["疑惑", "face-with-raised-eyebrow"],
  ["无语", "unamused-face"],
  ["害羞", "flushed-face"],
  ["委屈", "pleading-face"],
  ["大哭", "loudly-crying-face"],
  ["生气", "pouting-face"],
  ["惊恐", "face-screaming-in-fear"],
  ["困", "sleeping-face"],
  ["流汗", "grinning-face-with-sweat"],
  ["财迷", "money-mouth-face"],
  ["庆祝", "firecracker"],
  ["赞", "thumbs-up"],
  ["握手", "handshake"],
  ["抱拳", "folded-hands"],
  ["爱心", "red-heart"],
];

const KITTENS: Look[] = [
  ["猫笑", "emoji:grinning-cat", "orange", 0],
  ["猫乐", "emoji:cat-with-tears-of-joy", "orange", 0],
  ["猫爱", "emoji:smiling-cat-with-heart-eyes", "pink", 0],
  ["猫酷", "emoji:cat-with-wry-smile", "jade", 0],
  ["猫亲", "emoji:kissing-cat", "pink", 0],
  ["猫惊", "emoji:weary-cat", "violet", 1],
  ["猫哭", "emoji:crying-cat", "blue", 1],
  ["猫怒", "emoji:pouting-cat", "red", 1],
];

/** Nobles have these from a grade on. */
const NOBLES: [name: string, icon: string, grade: number][] = [
  ["尊贵", "crown", 1],
  ["闪耀", "star-struck", 1],
  ["腾龙", "dragon-face", 2],
  ["仙骥", "horse-face", 3],
  ["豪掷", "gem-stone", 4],
  ["夺魁", "trophy", 5],
  ["凤鸣", "peacock", 6],
  ["凯旋", "confetti-ball", 7],
];
const FIRST_NOBLE = 201;

const files: Record<string, Picture> = {};

function draw(sonType: number, icon: string): Picture {
  const art = picture(SIDE, SIDE, () => emblem(icon, SIDE / 2, SIDE / 2, SIDE - 12, "gold"));
  files[IconManager.getEmotionIcon(sonType)] = art;
  return art;
}

const free = FREE.flatMap(([name, icon], index) => {
  const sonType = FIRST_FACE + index;
  draw(sonType, `emoji:${icon}`);
  return upgradeTrack({ masType: EMOTICONS, sonType, maxgrade: 1 }, () => ({ name, p4: FACES, sort: sonType }));
});

const nobles = NOBLES.flatMap(([name, icon, grade], index) => {
  const sonType = FIRST_NOBLE + index;
  draw(sonType, `emoji:${icon}`);
  const row = { name, p1: grade, p4: NOBLE_EMOTICONS, sort: sonType };
  return upgradeTrack({ masType: EMOTICONS, sonType, maxgrade: 1 }, () => row);
});

const kind = { masType: EMOTICONS, word: "表情", firstGoods: 500530960, sub: 106 };
const keepsakes = new Keepsakes();
for (const [index, look] of KITTENS.entries()) {
  const sonType = FIRST_KITTEN + index;
  keepsakes.addComposed(kind, sonType, look, draw(sonType, String(look[1])), { p4: CATS });
}

export default defineContent(keepsakes.content, {
  tables: { upgradetemp: rowsBy("tid", [...free, ...nobles]) },
  files,
  texts: {
    [`smelting47_${kind.sub}`]: kind.word,
    [`chat_emoticons_${FACES}`]: "常用",
    [`chat_emoticons_${CATS}`]: "喵喵",
    [`chat_emoticons_${NOBLE_EMOTICONS}`]: "贵族",
  },
});
