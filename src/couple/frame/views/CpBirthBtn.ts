import { StaticData } from "@/core/config/StaticData";
import { Button, CENTER, group, image, type PartsOf, skin } from "@/engine";
import { CallBubble } from "@/mainui/buttons/CallBubble";
import { BubbleEffect } from "@/widgets/effects/BubbleEffect";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { outlinedText } from "@/widgets/theme";

const SIDE = 68;
const RIM = 5;
/** Clear of the label above the button. */
const CALL = { left: SIDE / 2, top: 17, width: 0, height: 0 };

const birthSkin = skin("CpBirthBtn", () => {
  const bubble = new BubbleEffect();
  bubble.initData();
  bubble.fit(SIDE, RIM);
  const percentNum = pictureNumber({ ...CENTER, font: NumberFont.Percent, scaleX: 0.6, scaleY: 0.6 });
  const pictureImg = image({ width: SIDE, height: SIDE });
  const labelDisplay = outlinedText({ horizontalCenter: 0, bottom: 0 });
  // Below the end of the call.
  const iconDisplay = image({ right: -4, top: 17 });
  const orb = group({ width: SIDE, height: SIDE }, pictureImg, bubble, percentNum);
  const callGroup = group(CALL);
  const root = group({ width: SIDE, height: SIDE + 8 }, orb, labelDisplay, callGroup, iconDisplay);
  return { root, parts: { bubble, percentNum, pictureImg, labelDisplay, callGroup, iconDisplay } };
});

/** A flask that fills as the player gathers what its door asks for. */
export class CpBirthBtn extends Button<PartsOf<typeof birthSkin>> {
  private callBubble: CallBubble | undefined;

  /** @param call What it calls out while its dot is lit, as a text key. */
  constructor(
    picture: string,
    private readonly call?: string,
  ) {
    super(birthSkin);
    this.parts.pictureImg.source = picture;
  }

  get showRedPoint(): boolean {
    return Boolean(this.icon);
  }

  set showRedPoint(shown: boolean) {
    if (shown === this.showRedPoint) return;
    this.icon = shown ? StaticData.RED_POINT_PNG : undefined;
    this.callBubble?.dispose();
    this.callBubble =
      shown && this.call ? this.parts.callGroup.addChild(new CallBubble(this.call).set({ x: 0 })) : undefined;
  }

  /** Whole per cent; a negative value changes nothing. */
  set progress(percent: number) {
    if (percent < 0) return;
    this.parts.bubble.progress = percent;
    this.parts.percentNum.text = `${percent}%`;
  }
}
