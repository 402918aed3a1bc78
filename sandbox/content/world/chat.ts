/*
 * Supplies the chat's pictures and settings: emoticons for players and bosses, speech bubbles and
 * the map's chat button. `faces` turns a list into pairs of path and picture, and the position in
 * the list decides the id. The same player list yields the configured ids, so pictures and
 * configuration stay in step.
 */
import { IconManager } from "@/core/resources/IconManager";
import { colors } from "@/widgets/theme/tokens";
import { getBossEmoticonIcon } from "@/world/chat/chatArt";
import { alpha } from "../art/color";
import { childFace, demonFace } from "../art/faces";
import { metal } from "../art/gradients";
import { emblem, icon, type Subject } from "../art/icon";
import { nineSlice, type Picture, picture } from "../art/picture";
import { circle, path, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";

const PAPER = { fill: 0xfffaf0, stroke: 0xc99a45, strokeWidth: 2 };

/** Ids count from 1. */
const PLAYER_FACES: readonly Subject[] = [
  childFace({ eyes: "glad", mouth: "laugh" }),
  childFace({ eyes: "squeezed", mouth: "laugh", sign: "tears" }),
  childFace({ eyes: "open", mouth: "smirk", brows: "fierce", sign: "stalk" }),
  childFace({ eyes: "loving", mouth: "laugh" }),
  childFace({ eyes: "shut", mouth: "wail", brows: "worried", sign: "streams" }),
  childFace({ eyes: "wide", mouth: "scream", sign: "horror" }),
  childFace({ eyes: "open", wink: "glad", mouth: "smile", sign: "thumb" }),
  "crossed-swords",
];
/**
 * The position sets the id here too, so a face inserted before others renumbers those after it.
 */
export const BOSS_FACES: readonly Picture[] = [
  demonFace({ eyes: "open", mouth: "sad", brows: "fierce" }),
  demonFace({ eyes: "bored", mouth: "smirk", brows: "bold" }),
  demonFace({ eyes: "squeezed", mouth: "wail", sign: "anger" }),
  demonFace({ eyes: "wide", mouth: "wavy", sign: "sweat" }),
];

/**
 * `pathOf` is called without a receiver, so a method passed here must not rely on `this`.
 */
function faces(subjects: readonly Subject[], pathOf: (id: number) => string) {
  return subjects.map(
    (subject, index) => [pathOf(index + 1), picture(56, 56, () => icon(subject, 28, 28, 56))] as const,
  );
}

/** A monster's bubble. Its tail lies in the left border, which does not stretch. */
const tailedBubble = picture(72, 54, () =>
  path("M15 1H57Q71 1 71 15V29Q71 43 57 43H40L34 53L26 43H15Q1 43 1 29V15Q1 1 15 1Z", { ...PAPER, stroke: colors.red }),
);

/**
 * Eight player faces give the config "1,2,3,4,5,6,7,8". The tailed bubble's last border, 44,
 * covers the tail at x 26 to 40, and the 28 before it covers the bottom curve and the tail's
 * height. The map's tail is an open path, so it has no line on top, and the strip of paper colour
 * there lets it merge with a bubble above.
 */
export default defineContent({
  texts: { Cp111: "发送太频繁，请稍后再试" },
  config: { LXW_CHAT_EMOTICON: PLAYER_FACES.map((_, index) => index + 1).join(",") },
  files: Object.fromEntries([
    ...faces(PLAYER_FACES, IconManager.getEmotionIcon),
    ...faces(BOSS_FACES, getBossEmoticonIcon),
  ]),
  sheets: {
    bubbles: { group: "main", frames: { game_pop_bg7: nineSlice(tailedBubble, 18, 18, 28, 44) } },
    map: {
      frames: {
        map_chat_pop: nineSlice(
          picture(44, 44, () => rect(1, 1, 42, 42, { rx: 14, ...PAPER })),
          18,
        ),
        map_chat_tail: picture(20, 12, () => [
          path("M1 2L10 11L19 2", PAPER),
          rect(2, 0, 16, 2.4, { fill: PAPER.fill }),
        ]),
        map_emoticon_btn: picture(52, 52, () => [
          circle(26, 26, 24, { fill: alpha(colors.bar, 0.85), stroke: metal("gold"), strokeWidth: 2 }),
          emblem("merry-face", 26, 27, 32),
        ]),
      },
    },
  },
});
