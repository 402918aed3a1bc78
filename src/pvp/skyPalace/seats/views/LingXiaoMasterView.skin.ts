/*
 * Lays out the page of a contested seat: the leading person on top with buttons at the sides, a
 * panel of texts in the middle, and the actions at the bottom. It covers both peace and contest,
 * and LingXiaoMasterView shows or hides parts to switch between them.
 */
import { column, FILL, group, type PartsOf, row, skin, spacer } from "@/engine";
import { firstPlace } from "@/social/ranks/kit/FirstPlace";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  checkBox,
  glassPanel,
  heading,
  helpButton,
  ONE_LINE,
  page,
  plusButton,
  primaryButton,
  RED_DOT,
  smallButton,
  spacing,
  title,
} from "@/widgets/theme";
import { seatAward } from "./SeatAward";

export const masterSkin = skin("LingXiaoMasterView", () => {
  const nameTxt = title({ ...ONE_LINE, horizontalCenter: 0, top: 0 });
  const first = firstPlace({ horizontalCenter: 0, top: 40 });
  const helpBtn = helpButton({ left: 0, top: 0 });
  const rankBtn = smallButton("rank_enter");
  const giftBtn = smallButton("lx_seat_pack");
  const awardGroup = seatAward({ left: 0, top: 60 });
  const descTxt = bodyText({ textAlign: "center" });
  const timeTxt = countdown("lx_ends_in");
  const privilegeTxt = caption({ textAlign: "center" });
  const worshipBtn = primaryButton("lx_worship", { icon: RED_DOT });
  const countTxt = bodyText({ wordWrap: false });
  const buyBtn = plusButton();
  const autoBtn = checkBox("shura9");
  const challengeBtn = primaryButton("37");
  // Says that automatic challenging is on; the view toggles it apart from the rest of its group.
  const autoTxt = heading("lx31", { textAlign: "center" });
  // All that belongs to challenging sits in one group, so that the view can hide it with a single
  // flag outside a contest.
  const challengeGroup = column(
    { gap: spacing.sm, align: "center" },
    autoTxt,
    row({ gap: spacing.sm }, countTxt, buyBtn, spacer(), autoBtn).set({ width: 420 }),
    challengeBtn,
  );
  // The bow button stands outside the challenge group because the two exclude each other: bows
  // belong to peace, challenges to an open contest.
  const mainGroup = page(
    FILL,
    group(
      { height: 420 },
      first,
      nameTxt,
      helpBtn,
      awardGroup,
      column({ right: 0, top: 0, gap: spacing.xs }, rankBtn, giftBtn),
    ),
    glassPanel({ align: "center" }, descTxt, timeTxt, privilegeTxt),
    spacer(),
    row({ justify: "center" }, worshipBtn),
    challengeGroup,
  );
  return {
    root: group(FILL, mainGroup),
    parts: {
      mainGroup,
      nameTxt,
      first,
      helpBtn,
      rankBtn,
      giftBtn,
      awardGroup,
      descTxt,
      timeTxt,
      privilegeTxt,
      worshipBtn,
      countTxt,
      buyBtn,
      autoBtn,
      challengeBtn,
      autoTxt,
      challengeGroup,
    },
  };
});

export type MasterParts = PartsOf<typeof masterSkin>;
