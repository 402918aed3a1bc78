import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { column, type PartsOf, row, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, caption, footer, page, primaryButton, rowPlate, spacing } from "@/widgets/theme";
import { bowlPicture, JBOWL_BANNER } from "../bowlArt";
import { JewelBowlMsgProxy } from "../JewelBowlMsgProxy";
import { JBOWL_SEEN, JBowlOp } from "../protocol";
import { ACTIVATION_PRICE } from "../rules";

const GIFTS = [1, 2, 3, 4, 5];

const gift = (index: number) =>
  rowPlate(
    { gap: spacing.md },
    iconView({ source: bowlPicture(index), width: 64, height: 64 }),
    column({ flex: 1, gap: 2 }, bodyText(`jewelbowl02_${index}`, { bold: true }), caption(`jewelbowl03_${index}`)),
  );

const jewelBowlSkin = skin("JewelBowlFrame", () => {
  const price = costLine();
  const activeBtn = primaryButton("jewelbowl_activate");
  const frameGroup = fullFrame(
    "jewelbowl_title",
    page(
      bannerView({ alignSelf: "center", type: JBOWL_BANNER.intro }),
      column({ gap: spacing.sm, flex: 1 }, ...GIFTS.map(gift)),
      row({ justify: "center" }, price),
      footer(activeBtn),
    ),
  );
  return { root: frameGroup, parts: { frameGroup, price, activeBtn } };
});

/** What the jewel bowl holds, for those who have yet to activate it. */
export class JewelBowlFrame extends BaseFrame<PartsOf<typeof jewelBowlSkin>> {
  constructor(id: string) {
    super(id, jewelBowlSkin);
  }

  protected override initData(): void {
    const { price, activeBtn } = this.parts;
    App.funny.setClickFlag(JBOWL_SEEN);
    DispatcherManager.dispatch(GEvent.DAY_HIDE_RED);
    price.cost = ACTIVATION_PRICE;
    price.bind(activeBtn, () => JewelBowlMsgProxy.sendTickey(JBowlOp.Activate), { redDot: false });
    this.addGevent(GEvent.JBOWL_TICKEYINFO, () => {
      if (App.jewelbowl.isActived) App.ui.open("JBowlOpenFrame");
    });
  }
}
