import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Component, column, group, image, type PartsOf, row, skin } from "@/engine";
import { heldOfNeeded } from "@/widgets/items/countText";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { colors, ONE_LINE, outlinedText, primaryButton, secondaryButton, spacing } from "@/widgets/theme";
import { drawPicture } from "../drawArt";
import { type DrawOffer, isInItems } from "../prices";
import { CostKind } from "../protocol";

const WIDTH = 150;

interface DrawButtonProps {
  /** Gold, for the one draw that the page is about. */
  main?: boolean;
  /** Whether it has a red dot while items pay for it, or for which offers; by default the page's main draw has. */
  dot?: boolean | ((offer: DrawOffer) => boolean);
  /** So many at once are cheaper in jade than one by one, and a mark says so. */
  saves?: boolean;
}

const drawButtonSkin = (key: string, { main }: DrawButtonProps) =>
  skin("DrawButton", () => {
    const costIcon = smallIcon({ isJump: true });
    const costTxt = outlinedText({ ...ONE_LINE, size: 17 });
    const drawBtn = (main ? primaryButton : secondaryButton)(key, { width: WIDTH });
    const savingImg = image({ source: drawPicture("saving"), left: -6, top: -16, visible: false });
    return {
      root: column(
        { width: WIDTH, gap: spacing.xs },
        row({ gap: 6, justify: "center", height: 28 }, costIcon, costTxt),
        group(drawBtn, savingImg),
      ),
      parts: { costIcon, costTxt, drawBtn, savingImg },
    };
  });

/** A button that draws, under its price. */
export class DrawButton extends Component<PartsOf<ReturnType<typeof drawButtonSkin>>> {
  constructor(
    key: string,
    private readonly props: DrawButtonProps = {},
  ) {
    super(drawButtonSkin(key, props));
  }

  /** Nothing greys the button. */
  set offer(offer: DrawOffer | undefined) {
    const { costIcon, costTxt, drawBtn, savingImg } = this.parts;
    const { main = false, dot = main, saves = false } = this.props;
    drawBtn.enabled = offer !== undefined;
    costIcon.visible = costTxt.visible = offer !== undefined;
    savingImg.visible = saves && (offer?.saves ?? offer?.kind === CostKind.First);
    if (!offer) {
      showRedPoint(drawBtn, false);
      return;
    }
    const { cost, affordable, text: wording } = offer;
    const isItem = isInItems(offer);
    costIcon.goodsTid = cost.id;
    if (isItem && !wording) {
      const { text, color } = heldOfNeeded(App.goods.getSpendableCount(cost.id), cost.count);
      costTxt.set({ richText: text, textColor: color });
    } else {
      costTxt.set({ richText: wording ?? String(cost.count), textColor: affordable ? colors.text : colors.warning });
    }
    showRedPoint(drawBtn, isItem && affordable && (typeof dot === "function" ? dot(offer) : dot));
  }
}

export const drawButton = (key: string, props?: DrawButtonProps): DrawButton => new DrawButton(key, props);
