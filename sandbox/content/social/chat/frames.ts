/*
 * Draws the chat bubbles and makes them keepsakes a player can own. For each entry of FRAMES the
 * loop paints a still bubble, adds a strip of moving frames for the few in LIVELY, and gives the
 * rare ones a row of attributes. It then registers the bubble with the ids of both, so the records
 * and the keepsakes have to be filled before the export. The two bubbles of red bags are pictures
 * only and have no keepsake.
 */
import type { AttributeTemp } from "@/core/config/rows";
import { DecorationType } from "@/core/player/DecorationType";
import { IconManager } from "@/core/resources/IconManager";
import { RoleJump } from "@/role/frame/RoleTab";
import { PLAIN_PORTRAIT } from "@/role/personalize/rules";
import { EffectData } from "@/widgets/effects/EffectData";
import { colors } from "@/widgets/theme/tokens";
import { mix, shades, type Tone } from "../../art/color";
import { animate, swell } from "../../art/effects/animate";
import { halo, metal, vertical } from "../../art/gradients";
import { emblem, type Subject } from "../../art/icon";
import { glint } from "../../art/ornaments";
import { atResolution, type Picture, picture, place } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { circle, group, path } from "../../art/svg";
import { defineContent } from "../../build/defineContent";
import { attributeRecord } from "../../core/attributeRecord";
import { upgradeId } from "../../core/upgradeTrack";
import { Keepsakes, type Look } from "../../role/Keepsakes";

/**
 * The place in the list decides the sonType, so new ones go at the end. The last value is the
 * rarity: above 0 a bubble gets more ornaments and the attributes. LIVELY picks by name, and a
 * name changed here alone would silently lose its motion.
 */
const FRAMES: Look[] = [
  ["竹露清风", "bamboo", "green", 0],
  ["桃夭灼灼", "peach-blossom", "pink", 0],
  ["沧浪之水", "big-wave", "blue", 0],
  ["丹枫秋晚", "maple-leaf", "orange", 0],
  ["夜雨惊雷", "focused-lightning", "violet", 0],
  ["赤焰流霞", "flame", "red", 1],
  ["苍龙吟", "dragon-head", "cyan", 1],
  ["金乌逐日", "sun", "gold", 1],
  ["星河长明", "polar-star", "violet", 1],
  ["凤鸣朝阳", "feather", "orange", 1],
];

/** The finest of them move. */
const LIVELY = ["苍龙吟", "金乌逐日", "星河长明"];

/** What a rare one gives at every grade. */
const RARE_ATTRS = attributeRecord({ def: 60 });

/** The bubbles of red bags: one's own and others'. */
const RED_BAGS = [1001, 1002];

/**
 * The body spans 13 to 155 across and 5 to 75 down; the tail reaches out to 4, 27 on its left
 * side.
 */
const OUTLINE = "M24 5H144Q155 5 155 16V64Q155 75 144 75H24Q13 75 13 64V35L4 27L13 21V16Q13 5 24 5Z";
/**
 * Lies 4 inside the body on each side and leaves the tail out.
 */
const INNER = "M26 9H142Q151 9 151 18V62Q151 71 142 71H26Q17 71 17 62V18Q17 9 26 9Z";

/** A bubble whose tail points at a head on the left. Its middle stretches, so ornaments keep to the corners. */
function bubble(tone: Tone, subject?: Subject, isRare = false): Picture {
  const { light, base, dark } = shades(tone);
  const night = colors.pageBottom;
  // The mixes lean towards the page's dark colour, which keeps the fill dim behind the text.
  // Without a subject, as for red bags, only the two outlines are drawn.
  return picture(160, 80, () => [
    path(OUTLINE, {
      fill: vertical(mix(base, night, 0.62), mix(dark, night, 0.7)),
      stroke: metal(tone),
      strokeWidth: 2.5,
    }),
    path(INNER, { fill: "none", stroke: light, strokeWidth: 1, opacity: 0.28 }),
    subject && emblem(subject, 145, 12, 22, tone),
    subject && isRare && [emblem(subject, 21, 10, 16, tone), glint(118, 8, 6), glint(44, 7, 5)],
  ]);
}

/** A rare bubble whose rim breathes, whose emblem glows and grows, and where sparks come and go in the corners. */
function livelyBubble(tone: Tone, subject: Subject): Picture[] {
  const { light, base } = shades(tone);
  const still = bubble(tone, subject, true);
  // The remainder wraps the offset times, so 0.65 at time 0.5 goes on from 0.15 and the sparks
  // don't all flare together. Through the square, a swell of one half gives a spark only a quarter
  // of its size, 2.75 of 11.
  const spark = (x: number, y: number, time: number) => glint(x, y, 11 * swell(time % 1) ** 2, light);
  // Still under all that is added, its middle can stretch as before.
  return animate(160, 80, 14, (time) => [
    place(still, 0, 0),
    group({ transform: "translate(-80 -40)" }, [
      path(INNER, { fill: "none", stroke: light, strokeWidth: 2, opacity: 0.75 * swell(time) }),
      circle(145, 12, 14 + 5 * swell(time), { fill: halo(base, 0.9) }),
      emblem(subject, 145, 12, 22 + 4 * swell(time), tone),
      spark(124, 10, time + 0.3),
      spark(152, 34, time + 0.65),
      spark(18, 20, time),
      spark(36, 73, time + 0.5),
    ]),
  ]).map((frame) => atResolution(frame, 2));
}

const kind = {
  masType: DecorationType.ChatFrame,
  word: "聊天框",
  firstGoods: 500530940,
  sub: 105,
  jump: RoleJump.ChatFrames,
};

const keepsakes = new Keepsakes();
const files: Record<string, Picture> = {};
const strips: Record<string, Picture[]> = {};
const attrtemp: Record<number, AttributeTemp> = {};
// They share files with the frames, so the sonTypes of FRAMES have to stay clear of 1001 and 1002.
for (const frame of RED_BAGS) files[IconManager.getChatFrameIcon(frame)] = bubble("red");

keepsakes.addPlain(kind.masType, PLAIN_PORTRAIT, "默认聊天框");
for (const [index, look] of FRAMES.entries()) {
  const [name, subject, tone, rarity] = look;
  // The plain bubble keeps PLAIN_PORTRAIT itself, and the list begins one above it: 苍龙吟, at index
  // 6, gets PLAIN_PORTRAIT + 7.
  const sonType = PLAIN_PORTRAIT + 1 + index;
  // The name of the strip, which must be the same in strips and in the keepsake for the two to
  // meet.
  const modulstr = LIVELY.includes(name) ? EffectData.getEffectFeature(kind.masType, sonType) : undefined;
  // Lively bubbles get this still picture as well as their strip.
  files[IconManager.getChatFrameIcon(sonType)] = bubble(tone, subject, rarity > 0);
  if (modulstr) strips[modulstr] = livelyBubble(tone, subject);
  // The id of grade 0 serves as the key of the attributes. Each rare bubble has a key of its own,
  // but all of them point to the one RARE_ATTRS object, so changing it through one would change
  // the rest.
  const attrid2 = rarity > 0 ? upgradeId(kind.masType, sonType, 0) : undefined;
  if (attrid2) attrtemp[attrid2] = RARE_ATTRS;
  keepsakes.addComposed(kind, sonType, look, goodsIcon(subject, tone), { modulstr, attrid2 });
}

export default defineContent(keepsakes.content, {
  tables: { attrtemp },
  files,
  strips,
  texts: { personalize_chat_frames: kind.word },
});
