import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Component, column, type PartsOf, row, skin } from "@/engine";
import { heldOfNeeded } from "@/widgets/items/countText";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { colors, ONE_LINE, outlinedText, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import type { DrawOffer } from "../prices";
import { CostKind } from "../protocol";

const WIDTH = 150;

const drawButtonSkin = (key: string, isMain: boolean) =>
  skin("DrawButton", () => {
    const costIcon = smallIcon({ isJump: true });
    const costTxt = outlinedText({ ...ONE_LINE, size: 17 });
    const drawBtn = (isMain ? primaryButton : secondaryButton)(key, { width: WIDTH });
    return {
      root: column(
        { width: WIDTH, gap: spacing.xs },
        row({ gap: 6, justify: "center", height: 28 }, costIcon, costTxt),
        drawBtn,
      ),
      parts: { costIcon, costTxt, drawBtn },
    };
  });

/** A button that draws, under its price. */
export class DrawButton extends Component<PartsOf<ReturnType<typeof drawButtonSkin>>> {
  constructor(
    key: string,
    private readonly isMain = false,
  ) {
    super(drawButtonSkin(key, isMain));
  }

  /** Nothing greys the button. The main button has a red dot while items pay for it. */
  set offer(offer: DrawOffer | undefined) {
    const { costIcon, costTxt, drawBtn } = this.parts;
    drawBtn.enabled = offer !== undefined;
    costIcon.visible = costTxt.visible = offer !== undefined;
    if (!offer) {
      showRedPoint(drawBtn, false);
      return;
    }
    const { cost, affordable, kind, text: wording } = offer;
    const isItem = kind === CostKind.Second;
    costIcon.goodsTid = cost.id;
    if (isItem && !wording) {
      const { text, color } = heldOfNeeded(App.goods.getSpendableCount(cost.id), cost.count);
      costTxt.set({ richText: text, textColor: color });
    } else {
      costTxt.set({ richText: wording ?? String(cost.count), textColor: affordable ? colors.text : colors.warning });
    }
    showRedPoint(drawBtn, this.isMain && isItem && affordable);
  }
}

/** Gold for the one draw that the page is about. */
export const drawButton = (key: string, props: { main?: boolean } = {}): DrawButton => new DrawButton(key, props.main);
