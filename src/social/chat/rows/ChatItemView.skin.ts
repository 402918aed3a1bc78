/*
 * Builds the parts of a chat line: a full message and a centred notice in one root, of which the
 * "notice" state shows the second in place of the first. Heights and vertical places are settled
 * here. Most horizontal places are left open, because ChatItemView sets them from FROM_SIDE for
 * the side on which the sender stands.
 */
import { alter, group, image, row, skin } from "@/engine";
import { cardMark } from "@/shop/cards/cardMark";
import { CARD_TYPES } from "@/shop/cards/protocol";
import { titleView } from "@/widgets/names/BaseAppellView";
import { chatFrame } from "@/widgets/names/BaseChatFrameView";
import { headView } from "@/widgets/names/BaseHeadView";
import { bodyText, caption, colors, ONE_LINE } from "@/widgets/theme";
import { MedalBtn } from "../MedalBtn";
import { ChatSmallIcon } from "./ChatSmallIcon";

export const ROW = { width: 500, height: 136, notice: 37 } as const;
/**
 * The bubble starts 94 from the sender's side and ends at 490, which leaves 10 of the row's 500 at
 * the far side.
 */
export const BUBBLE = { width: 396, height: 76 } as const;
/** What the sender's name and the marks share. */
export const NAME_LINE = 380;
/** How far the parts stand from the sender's side. */
export const FROM_SIDE = { head: 6, name: 100, bubble: 94, text: 122, emoticon: 116, emoji: 114, marks: 10 } as const;
/** Clear of the ornaments in the corners of a frame. */
export const TEXT_WIDTH = { usual: 342, besideEmoji: 282 } as const;
export const EMOTICON_SIDE = 88;
const EMOJI_SIDE = 56;
const BADGE = { scaleX: 0.8, scaleY: 0.8 } as const;
const TOP = { head: 26, name: 10, bubble: 38, badge: 108, marks: 8 } as const;
const MARK_SIDE = 22;

export const chatItemSkin = skin("ChatItemView", () => {
  const head = headView({ top: TOP.head });
  const nameTxt = caption({ ...ONE_LINE, stroke: 1, top: TOP.name });
  const bubble = chatFrame({ top: TOP.bubble, ...BUBBLE });
  const text = bodyText({
    top: TOP.bubble + 2,
    height: BUBBLE.height,
    verticalAlign: "middle",
    textColor: colors.white,
  });
  // It spans 34 to 122, taller than the bubble of 76, in whose place it is shown, yet still within
  // the row of 136.
  const emoticon = image({ top: TOP.bubble - 4, width: EMOTICON_SIDE, height: EMOTICON_SIDE, visible: false });
  const emoji = image({ top: TOP.bubble + 10, width: EMOJI_SIDE, height: EMOJI_SIDE, visible: false });
  const gmMark = image({ top: TOP.name - 2, visible: false });
  const badge = titleView({ top: TOP.badge, isStill: true, ...BADGE });
  // One image for each card type, in the order of CARD_TYPES; `showMarks` pairs them by index, so
  // both must keep that order.
  const privileges = CARD_TYPES.map((type) => image({ source: cardMark(type), width: MARK_SIDE, height: MARK_SIDE }));
  // `showMarks` puts the ordinary turns into the first and the peak ones into the second.
  const stages = [new ChatSmallIcon("turns"), new ChatSmallIcon("peak")] as const;
  const medal = new MedalBtn();
  const marks = row({ top: TOP.marks, gap: 3 }, ...privileges, ...stages, medal);
  // The bubble is the first child, so that the text and the emoji lie over it.
  const message = group(
    { width: ROW.width, height: ROW.height },
    bubble,
    head,
    nameTxt,
    gmMark,
    text,
    emoticon,
    emoji,
    badge,
    marks,
  );
  const notice = caption({ left: 10, right: 10, top: 8, textAlign: "center", visible: false });
  const root = group({ width: ROW.width, height: ROW.height }, message, notice);
  return {
    root,
    parts: {
      head,
      nameTxt,
      bubble,
      text,
      emoticon,
      emoji,
      gmMark,
      badge,
      marks,
      privileges,
      stages,
      medal,
      message,
      notice,
    },
    states: { notice: [alter(message, { visible: false }), alter(notice, { visible: true })] },
  };
});
