/*
 * Lays out the jump page: scenery at the back, a line with help, layer and time on top, and the
 * field below it with the other parts laid over it. The parts it returns are the ones the page's
 * view fills, wires and moves.
 */
import { Language } from "@/core/text/Language";
import { COVER, FILL, group, image, row, skin, spacer } from "@/engine";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  glassPanel,
  heading,
  helpButton,
  ONE_LINE,
  outlinedText,
  page,
  pill,
  primaryButton,
  spacing,
} from "@/widgets/theme";
import { playsLine } from "../../views/PlaysLine";
import { jumpField } from "./JumpField";

export const jumpSkin = skin("JumpGameMainView", () => {
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const layerTxt = heading(ONE_LINE);
  const helpBtn = helpButton();
  const boxBtn = awardBox({ label: Language.getString("public107"), right: 0, top: 0 });
  const rankEntry = new NewRankEnterView();
  const rankGroup = group({ left: 0, top: 0 }, rankEntry);
  // The field fills its group and comes first there, so hint, reward box, ranking entry and panel
  // lie above it.
  const field = jumpField(FILL);
  const targetTxt = caption({ textAlign: "center" });
  const rewards = rewardStrip({ size: 56, justify: "center" });
  const startBtn = primaryButton("jumpgame_4");
  const plays = playsLine();
  const panel = glassPanel(
    { left: 40, right: 40, bottom: 0, gap: spacing.sm },
    targetTxt,
    rewards,
    plays,
    row({ justify: "center" }, startBtn),
  );
  // Hint and start panel share the lower edge. The view shows the hint during play, when the panel
  // has moved away.
  const hintTxt = outlinedText({ textAlign: "center", left: 0, right: 0, bottom: 0 });
  const root = group(
    FILL,
    image({ ...COVER, source: sceneryName("jump_game") }),
    page(
      { gap: spacing.xs },
      row({ gap: spacing.sm }, helpBtn, layerTxt, spacer(), pill(timeLab)),
      group({ flex: 1 }, field, hintTxt, boxBtn, rankGroup, panel),
    ),
  );
  // The panel and the ranking group are handed out as wholes because the view slides and fades
  // them.
  return {
    root,
    parts: {
      timeLab,
      layerTxt,
      helpBtn,
      boxBtn,
      rankEntry,
      rankGroup,
      field,
      hintTxt,
      targetTxt,
      rewards,
      startBtn,
      plays,
      panel,
    },
  };
});
