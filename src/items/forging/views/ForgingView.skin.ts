/*
 * Lays out a forging page: the ring of parts on top, a space for the sub-page, and two buttons at
 * the foot. What differs between strengthening and gems is left open here and set by ForgingView.
 */
import { group, image, row, skin } from "@/engine";
import { centredPower } from "@/widgets/numbers/FightView";
import { footer, linkButton, page, primaryButton, roundButton, secondaryButton, spacing } from "@/widgets/theme";
import { forgingPicture } from "../forgingArt";
import { PartRing } from "./PartRing";

const SUB_PAGE_HEIGHT = 176;

export const forgingViewSkin = skin("ForgingView", () => {
  // This picture is only a start; `initView` replaces it with the one for the page's index.
  const btn = roundButton(forgingPicture("top_0"));
  const power = centredPower();
  const anvil = group(
    { width: 260, height: 220 },
    image({ source: forgingPicture("anvil"), horizontalCenter: 0, bottom: 0 }),
  );
  const nameIcon = image();
  const sourBtn = linkButton("store018");
  const equip = new PartRing(power, btn, anvil, row({ gap: spacing.lg, height: 40 }, nameIcon, sourBtn));
  // Needs a height of its own, because the sub-page added later fills this group and gives it
  // none.
  const subPage = group({ height: SUB_PAGE_HEIGHT });
  const btn_1 = secondaryButton();
  const btn_2 = primaryButton();
  return {
    root: page({ gap: spacing.sm, padding: [spacing.sm, spacing.lg] }, equip, subPage, footer(btn_1, btn_2)),
    parts: { btn, fightView: power, anvil, nameIcon, sourBtn, equip, subPage, btn_1, btn_2 },
  };
});
