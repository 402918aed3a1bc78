/*
 * Lays out the climbing screen and hands its parts to ClimbStairsView. A header row, a flexible
 * middle, a hint line and a bottom row are stacked in a page over the scenery. The middle holds
 * the empty tower group, which the view fills with stairs, and the view also writes the texts and
 * sets the states of the buttons.
 */
import { Language } from "@/core/text/Language";
import { COVER, column, FILL, group, image, row, skin, spacer } from "@/engine";
import { NewRankEnterView2 } from "@/social/ranks/kit/NewRankEnterView";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, heading, helpButton, ONE_LINE, page, pill, smallButton, spacing } from "@/widgets/theme";
import { playsLine } from "../../views/PlaysLine";

export const climbSkin = skin("ClimbStairsView", () => {
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const towerTxt = heading(ONE_LINE);
  const helpBtn = helpButton();
  const boxBtn = awardBox({ label: Language.getString("public107"), left: 0, top: 0 });
  const rankEntry = new NewRankEnterView2().set({ left: -8, top: 92 });
  // It stands on the ground and grows upwards, whatever becomes of the window's height.
  const tower = group({ left: 0, right: 0, bottom: 0, height: 0 });
  const hintTxt = caption({ textAlign: "center" });
  const plays = playsLine();
  const afreshBtn = smallButton("climbstairs_30");
  // The box button and the rank entry come after the tower's group, so they are drawn above any
  // stair that reaches up to them.
  const root = group(
    FILL,
    image({ ...COVER, source: sceneryName("climb_stairs") }),
    page(
      { gap: spacing.xs },
      row({ gap: spacing.sm }, helpBtn, towerTxt, spacer(), pill(timeLab)),
      group({ flex: 1 }, group(FILL, tower), boxBtn, rankEntry),
      hintTxt,
      row({ height: 44 }, column({ flex: 1 }, plays), afreshBtn),
    ),
  );
  return { root, parts: { timeLab, towerTxt, helpBtn, boxBtn, rankEntry, tower, hintTxt, plays, afreshBtn } };
});
