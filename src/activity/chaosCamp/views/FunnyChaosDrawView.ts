import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { LotterySkgmEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { COVER, Component, column, FILL, group, image, type PartsOf, row, skin } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  frameMetrics,
  glassPanel,
  glow,
  goldPill,
  helpButton,
  linkButton,
  pill,
  roundButton,
  stamp,
} from "@/widgets/theme";
import type { FunnyVo } from "../../model/FunnyVo";
import { ActivityView } from "../../tiers/views/ActivityView";
import { chaosPicture } from "../chaosArt";
import { CHAOS_LUCK, ChaosGoods, chaosPoolsName } from "../rules";

const SLOT = 84;
const ORB = 300;
const MIDDLE = frameMetrics.width / 2;
/** The two great prizes stand over the vortex, and the others round it. */
const PLACES = [
  { x: MIDDLE - 62, y: 300, scale: 1.25 },
  { x: MIDDLE + 62, y: 300, scale: 1.25 },
  { x: 78, y: 240, scale: 0.95 },
  { x: frameMetrics.width - 78, y: 240, scale: 0.95 },
  { x: 112, y: 444, scale: 0.95 },
  { x: frameMetrics.width - 112, y: 444, scale: 0.95 },
] as const;

const slotSkin = skin("FunnyChaosDrawSlot", () => {
  const goodsView = goodsItem({ size: SLOT });
  const takenMark = stamp("chaos_taken", "jade", { horizontalCenter: 0, verticalCenter: 0, visible: false });
  return { root: group({ width: SLOT, height: SLOT }, goodsView, takenMark), parts: { goodsView, takenMark } };
});

/** A prize of the draw's present step, perhaps one that has been won. */
class ChaosDrawSlot extends Component<PartsOf<typeof slotSkin>> {
  constructor() {
    super(slotSkin);
  }

  show(prize: GoodsInfo | undefined, isTaken: boolean): void {
    const { goodsView, takenMark } = this.parts;
    this.visible = prize !== undefined;
    goodsView.set({ data: prize, gray: isTaken });
    takenMark.visible = isTaken;
  }
}

const drawSkin = skin("FunnyChaosDrawView", () => {
  const stepTxt = caption({ size: 17 });
  const timeLab = countdown("time_left", { endedKey: "rank110" });
  const slots = PLACES.map(({ x, y, scale }) =>
    new ChaosDrawSlot().set({ x, y, anchorOffsetX: SLOT / 2, anchorOffsetY: SLOT / 2, scaleX: scale, scaleY: scale }),
  );
  const helpBtn = helpButton({ right: 16, top: 14 });
  const descBtn = roundButton(drawPicture("odds"), "lottery22");
  const getBtn = linkButton({ alignSelf: "center" });
  const oneBtn = drawButton("chaos_one", { dot: true });
  const tenBtn = drawButton("chaos_ten", { main: true });
  const orb = { width: ORB, height: ORB, horizontalCenter: 0, top: 180 };
  const root = group(
    FILL,
    image({ ...COVER, source: sceneryName("chaos_draw") }),
    glow({ horizontalCenter: 0, top: 130, width: 400, height: 400 }),
    image({ ...orb, source: chaosPicture("vortex") }),
    ...slots,
    goldPill({ horizontalCenter: 0, top: 14, height: 36 }, stepTxt),
    pill({ horizontalCenter: 0, top: 58 }, timeLab),
    column({ left: 10, top: 62, width: 80 }, descBtn),
    helpBtn,
    glassPanel({ left: 14, right: 14, bottom: 12 }, row({ justify: "evenly" }, oneBtn, tenBtn), getBtn),
  );
  return { root, parts: { stepTxt, timeLab, slots, helpBtn, descBtn, getBtn, oneBtn, tenBtn } };
});

/** Stays open when crystals run out. */
class FunnyChaosDrawEff extends LotterySkgmEffView {
  protected override readonly leavesWhenShort = false;
}

/** The chaos camp's draw: each step has great prizes that come once. */
export class FunnyChaosDrawView extends ActivityView<PartsOf<typeof drawSkin>> {
  private readonly desk = new DrawDesk(this, { type: CHAOS_LUCK, resultView: FunnyChaosDrawEff });

  constructor() {
    super("FunnyChaosDrawView", drawSkin);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, getBtn, descBtn, helpBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(getBtn, () => OutputAlert.show(ChaosGoods.crystal));
    this.onTap(descBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, chaosPoolsName(this.step)));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "CHAOS_DRAW"));
  }

  protected override initData(): void {
    this.parts.getBtn.label = Language.getString("td_6", new GoodsInfo(ChaosGoods.crystal).name);
    this.desk.showNext();
  }

  private get step(): number {
    return this.funnyData?.actData.p5.step ?? 1;
  }

  protected updateView({ countdownEnd, actData }: FunnyVo): void {
    const { stepTxt, timeLab, slots } = this.parts;
    const { won = [] } = actData.p5;
    const keys = TemplateManager.getLuckTemplete(CHAOS_LUCK)?.preview?.split(",") ?? [];
    const prizes = App.goods.getGoodsListByPreId(keys[this.step - 1] ?? keys[0] ?? "");
    stepTxt.text = Language.getString("chaos_step", this.step);
    timeLab.endSecond = countdownEnd;
    for (const [index, slot] of slots.entries()) {
      const prize = prizes[index];
      slot.show(prize, prize !== undefined && won.includes(prize.tid));
    }
  }
}
