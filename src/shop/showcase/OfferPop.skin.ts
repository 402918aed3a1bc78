/*
 * Builds the skin of the offer windows: a frame with a stage, texts, a strip of goods and an
 * action area. offerPopSkin takes the window's name and the look that sets it apart, and returns a
 * skin whose callback makes the parts and lays them out. The parts are only created and placed
 * here; OfferPop fills them, hides what an offer lacks and handles the taps.
 */
import { specialAttrPanel } from "@/advance/shared/views/parts/BaseUpgAttrUI";
import { CENTER, type DisplayObject, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import {
  bodyText,
  caption,
  colors,
  goldPill,
  insetPanel,
  nextButton,
  ONE_LINE,
  previousButton,
  spacing,
  stamp,
  valueText,
} from "@/widgets/theme";
import { OfferStage } from "./OfferStage";
import { SlidingPair } from "./SlidingPair";

const STAGE = { width: 432, height: 280 } as const;
const TURN = { ms: 500, aside: 350, down: 150 };

/** What sets the window of one kind of offer apart. */
export interface OfferLook {
  titleKey: string;
  /** The picture behind the figure, 432 × 280. */
  backdrop: string;
  /** What stands above the stage. */
  head?: DisplayObject;
  /** Whether the goods have their names below them. */
  named?: boolean;
}

export function offerPopSkin(name: string, { titleKey, backdrop, head, named }: OfferLook) {
  return skin(name, () => {
    const stages = new SlidingPair(() => new OfferStage(), TURN);
    const rebateNum = pictureNumber({ font: NumberFont.Percent });
    const rebateGroup = goldPill({ right: 12, top: 12 }, valueText("offer_rebate", ONE_LINE), rebateNum);
    const leftBtn = previousButton({ left: 10, verticalCenter: 0 });
    const rightBtn = nextButton({ right: 10, verticalCenter: 0 });
    const attrPanel = specialAttrPanel({ alignSelf: "center" });
    const descLab = bodyText({ textAlign: "center" });
    const itemList = rewardStrip({ named });
    const formerLab = caption({ ...ONE_LINE, textColor: colors.textMuted });
    const timeTxt = countdown("time_left", { ...ONE_LINE });
    const limitLab = caption({ textAlign: "center", textColor: colors.textGold });
    const buyBtn = priceButton(CENTER);
    // Hidden from the start, since it sits on the same centre as buyBtn; the window's showAction
    // decides which of the two is seen.
    const getImg = stamp("pack_bought", "jade", { ...CENTER, visible: false });
    const actionGroup = group({ height: 56 }, buyBtn, getImg);
    const advertImg = image(backdrop, FILL);
    // Later children are drawn over earlier ones: the backdrop lies under the figures, and the
    // rebate and the arrows stay on top of them.
    const stageGroup = group({ ...STAGE, elastic: false }, advertImg, stages, rebateGroup, leftBtn, rightBtn);
    // Without a head the spread adds no child, so the stage comes first.
    const frameGroup = popGroup(
      titleKey,
      { gap: spacing.md },
      ...(head ? [head] : []),
      stageGroup,
      attrPanel,
      descLab,
      insetPanel(itemList),
      row({ gap: spacing.lg, justify: "center" }, formerLab, timeTxt),
      limitLab,
      actionGroup,
    );
    const texts = { rebateNum, descLab, formerLab, timeTxt, limitLab };
    const buttons = { leftBtn, rightBtn, buyBtn };
    return {
      root: frameGroup,
      parts: {
        frameGroup,
        stageGroup,
        advertImg,
        stages,
        attrPanel,
        rebateGroup,
        itemList,
        actionGroup,
        getImg,
        ...texts,
        ...buttons,
      },
    };
  });
}

/**
 * Derived from what the skin returns, so a part added to or dropped from the object above changes
 * what OfferPop can reach, with no second list to keep in step.
 */
export type OfferPopParts = PartsOf<ReturnType<typeof offerPopSkin>>;
