/*
 * Lays out the camp's main page from top to bottom: a stage with its overlays, the scrolling floor
 * list, and the cost line above the two fight buttons. It holds no logic; the view receives the
 * returned parts and sets their texts, visibility and taps.
 */
import { COVER, column, FILL, group, image, list, row, scroller, skin, spacer } from "@/engine";
import { foeStage } from "@/pve/modes/floors/FoeStage";
import { NewRankEnterView } from "@/social/ranks/kit/NewRankEnterView";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  figure,
  glassPanel,
  helpButton,
  ONE_LINE,
  page,
  pill,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
} from "@/widgets/theme";
import { chaosPicture } from "../chaosArt";
import { ChaosGoods } from "../rules";
import { FunnyChaosMainItem } from "./FunnyChaosMainItem";

/**
 * The stage keeps this height and the list below takes what is left through `flex: 1`.
 */
const STAGE_HEIGHT = 286;
const SIDE = { width: 80, gap: spacing.sm };

export const chaosMainSkin = skin("FunnyChaosMainView", () => {
  const stage = foeStage(FILL);
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const helpBtn = helpButton();
  const rankEnter = new NewRankEnterView();
  // It has no label yet, since the view writes the number of the great floor into it. Being pinned
  // to the corner, it does not push the centred buttons aside.
  const boxBtn = roundButton(chaosPicture("box"), { left: 0, bottom: 0 });
  const huntBtn = roundButton(chaosPicture("hunt"), "chaos_hunt");
  const getBtn = roundButton(chaosPicture("get"), "chaos_get");
  const damageTxt = figure({ ...ONE_LINE, size: 22 });
  const damageGroup = glassPanel(
    { left: 0, bottom: 0, padding: spacing.sm },
    caption("chaos_best", ONE_LINE),
    damageTxt,
  );
  const forceTxt = caption(ONE_LINE);
  // Returned along with its text, so that the view can hide the whole pill and not leave an empty
  // one.
  const forcePill = pill({ right: 0, bottom: 0 }, forceTxt);
  // A row is to stay selected because the view shows the selected floor on the stage.
  const itemGroup = list({ renderer: FunnyChaosMainItem, gap: spacing.sm, requireSelection: true });
  // The price is one ticket on all floors, so the view has nothing to set and `cost` is left out
  // of `parts`.
  const cost = costLine({ cost: { tid: ChaosGoods.ticket, count: 1 } });
  const sweepBtn = secondaryButton("campaign15");
  const challengeBtn = primaryButton("213");
  const root = group(
    FILL,
    image({ ...COVER, source: sceneryName("chaos_camp") }),
    page(
      { gap: spacing.sm },
      group(
        { height: STAGE_HEIGHT },
        stage,
        row({ left: 0, right: 0, top: 0 }, helpBtn, spacer(), pill(timeLab)),
        column({ ...SIDE, left: 0, top: 44 }, rankEnter),
        column({ ...SIDE, right: 0, top: 44 }, huntBtn, getBtn),
        damageGroup,
        forcePill,
      ),
      scroller({ flex: 1 }, itemGroup),
      group(
        {},
        column(
          { left: 0, right: 0, gap: spacing.sm },
          cost,
          row({ justify: "center", gap: spacing.lg }, sweepBtn, challengeBtn),
        ),
        boxBtn,
      ),
    ),
  );
  return {
    root,
    parts: {
      stage,
      timeLab,
      helpBtn,
      rankEnter,
      boxBtn,
      huntBtn,
      getBtn,
      damageTxt,
      damageGroup,
      forceTxt,
      forcePill,
      itemGroup,
      sweepBtn,
      challengeBtn,
    },
  };
});
