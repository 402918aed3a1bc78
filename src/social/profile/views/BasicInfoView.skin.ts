/*
 * Lays out the first page of the profile: a card with head, names, power, marks and medals, an
 * empty column for the sections, and a row of three buttons. BasicInfoView gets the parts and
 * fills them; the bubble isn't among them, as its frame is set once here. Card and sections scroll
 * together, while the buttons lie outside the scroller and stay in view.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { column, FILL, group, image, row, scroller, skin } from "@/engine";
import { cardMark } from "@/shop/cards/cardMark";
import { CARD_TYPES } from "@/shop/cards/protocol";
import { readOn } from "@/widgets/lists/readOn";
import { chatFrame, PLAIN_FRAME } from "@/widgets/names/BaseChatFrameView";
import { headView } from "@/widgets/names/BaseHeadView";
import { fightView } from "@/widgets/numbers/FightView";
import {
  bodyText,
  footer,
  heading,
  insetPanel,
  ONE_LINE,
  primaryButton,
  quietButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { MedalKind } from "../../chat/chatArt";
import { MedalBtn } from "../../chat/MedalBtn";

/** Narrow enough for the three that a game master has. */
const ACTION = { width: 130 };
const MARK = { width: 26, height: 26 };
/** It comes from the head, as in the chat. */
const BUBBLE = { width: 311, height: 70 };
/**
 * Of the bubble's 311 these insets leave 311 - 26 - 12 = 273 for the two lines of text.
 */
const IN_BUBBLE = { left: 26, right: 12, verticalCenter: 0 };

export const basicInfoSkin = skin("BasicInfoView", () => {
  const head = headView();
  const nameTxt = heading({ ...ONE_LINE, textAlign: "left", maxWidth: 200 });
  const turnTxt = bodyText();
  // BasicInfoView finds marks and medals by index, so both must be made in the order of CARD_TYPES
  // and MedalKind that it walks through.
  const marks = CARD_TYPES.map((type) => image({ ...MARK, source: cardMark(type) }));
  const medals = Object.values(MedalKind).map(() => new MedalBtn());
  const powerView = fightView();
  const godForce = godForceAttrView();
  const teamTxt = bodyText({ ...ONE_LINE, textAlign: "left" });
  const familyTxt = bodyText({ ...ONE_LINE, textAlign: "left" });
  const bubble = chatFrame();
  bubble.setData(PLAIN_FRAME, BUBBLE.width, BUBBLE.height);
  const card = insetPanel(
    { padding: [spacing.md, spacing.sm] },
    row(
      { gap: spacing.xs, align: "start" },
      head,
      column(
        { flex: 1, gap: spacing.xs },
        row({ gap: spacing.md }, nameTxt, turnTxt),
        group(BUBBLE, bubble, column({ ...IN_BUBBLE, gap: spacing.xs }, familyTxt, teamTxt)),
        powerView,
        row({ gap: 2 }, ...marks, ...medals, godForce),
      ),
    ),
  );
  // Stays empty here; the view clears and refills it for each profile it is given.
  const sections = column({ gap: spacing.sm });
  const blackBtn = quietButton("chat_block", ACTION);
  const addBtn = primaryButton("friend_add", ACTION);
  const chatBtn = secondaryButton("chat34", ACTION);
  const buttons = footer(blackBtn, addBtn, chatBtn);
  return {
    root: column(
      { ...FILL, gap: spacing.sm },
      readOn(scroller({ flex: 1 }, column({ gap: spacing.sm }, card, sections))),
      buttons,
    ),
    parts: {
      head,
      nameTxt,
      turnTxt,
      powerView,
      godForce,
      teamTxt,
      familyTxt,
      marks,
      medals,
      sections,
      buttons,
      blackBtn,
      addBtn,
      chatBtn,
    },
  };
});
