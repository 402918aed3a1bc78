/*
 * Lays out the town page: a scrolling map fills the view, and the guild's panel, the player's
 * currencies, the welfare button and the worship pills float over it. The skin sets places and
 * sizes only. Texts, pictures and visibility come from the view, which reaches the parts through
 * the returned record.
 */
import { column, FILL, group, image, row, scroller, skin } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { heldCounts } from "@/widgets/items/BaseGoodsCountView";
import { headView } from "@/widgets/names/BaseHeadView";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import {
  caption,
  colors,
  glassPanel,
  heading,
  ONE_LINE,
  pill,
  redDot,
  roundButton,
  spacing,
  themeImage,
} from "@/widgets/theme";
import { guildArt } from "../../model/guildArt";
import { MOST_NOTICE_LENGTH } from "../../model/rules";
import { FamilyMainMap } from "./FamilyMainMap";
import { messageBox } from "./messageBox";

/**
 * Shared by the badge, its button and the notice box, so that the row in the top panel keeps one
 * height.
 */
const ARMS = 68;
const LEFT = { ...ONE_LINE, textAlign: "left" } as const;
const BUTTON = { width: 64, height: 64 };

export const familyMainSkin = skin("FamilyMainView", () => {
  const townMap = new FamilyMainMap();
  // The scroller fills the page while the map has a size of its own. The view reads the scroller's
  // height and fits the map to it.
  const townScroller = scroller(FILL, townMap);
  // Without a key here; the view gives it one only when animations are switched on.
  const show_mc = loopingEffect({ horizontalCenter: 0, bottom: 190 });

  const badgeIcon = image(guildArt("arms")).set({ width: ARMS, height: ARMS });
  const levelNum = pictureNumber({ font: NumberFont.Level, horizontalCenter: 0, bottom: 0 });
  const donateDot = redDot();
  // The negative offsets let the plus stick out of the badge by 6 pixels to the left and 4 at the
  // top, so 20 of its 26 pixels in width lie over the badge.
  const addImg = themeImage("round_plus", { left: -6, top: -4, width: 26, height: 26 });
  // The children are drawn in this order, so the level, the plus and the red dot lie over the
  // badge. The whole group is one button.
  const upgradeBtn = group({ width: ARMS, height: ARMS }, badgeIcon, levelNum, addImg, donateDot);
  const familyNameLab = heading({ ...LEFT, maxWidth: 150 });
  const headIcon = personHead({ size: 34 });
  const familyLeaderName = caption({ ...LEFT, maxWidth: 112 });
  const leader = row({ gap: spacing.xs }, headIcon, familyLeaderName);
  // The box goes into the row below, while its input and its mask are handed out separately, since
  // the view fills the one and shows or hides the other.
  const notice = messageBox("family155", MOST_NOTICE_LENGTH, ARMS);
  const about = glassPanel(
    { left: spacing.md, right: spacing.md, top: spacing.sm },
    row({ gap: spacing.md }, upgradeBtn, column({ width: 150, gap: 2 }, row(familyNameLab), leader), notice.box),
  );

  const money = heldCounts({ left: spacing.md, top: 108 });
  // From 108 the button reaches down to 172, past the 146 at which the worship column starts on
  // the other side.
  const salaryBoxBtn = roundButton(guildArt("welfare"), "family_welfare", { ...BUTTON, right: spacing.md, top: 108 });

  const worshipHead = headView({ size: 38 });
  const worshipIcon = caption("family_worship_today", { ...ONE_LINE, textColor: colors.textGold });
  const worshipName = caption({ ...LEFT, maxWidth: 110 });
  // With touchThrough off, the gaps between the texts take the tap too, not just the head and the
  // words.
  const worshipGroupBtn = pill(
    { touchThrough: false },
    worshipHead,
    worshipIcon,
    worshipName,
    caption("family_worship_visit", { ...ONE_LINE, textColor: colors.link, underline: true }),
  );
  // Starts visible like any part; the view decides on its first update whether the player gets to
  // see it.
  const ppGroup = pill({ touchThrough: false }, caption("family335", ONE_LINE));
  // Side by side, the two would reach under the welfare's button.
  const worship = column({ left: spacing.md, top: 146, gap: spacing.xs, align: "start" }, worshipGroupBtn, ppGroup);

  // The town comes first in the root and so lies beneath everything else.
  return {
    root: group(FILL, townScroller, show_mc, about, money, salaryBoxBtn, worship),
    parts: {
      townMap,
      townScroller,
      show_mc,
      upgradeBtn,
      donateDot,
      addImg,
      badgeIcon,
      levelNum,
      familyNameLab,
      headIcon,
      familyLeaderName,
      worshipGroupBtn,
      worshipHead,
      worshipIcon,
      worshipName,
      money,
      salaryBoxBtn,
      ppGroup,
      noticeTxt: notice.input,
      noticeMask: notice.mask,
    },
  };
});
