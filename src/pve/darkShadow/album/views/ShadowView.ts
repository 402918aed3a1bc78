/*
 * Builds the album page of the harmony suit and the spirit fires: a standing figure with the
 * combined power above it, then a panel for each collection. The skin lays out empty lists;
 * updateView fills them from App.equip and App.fire when the page gets its data and again on the
 * events of either red dot. Nothing is edited here, since taps lead on to the screens of the suit
 * and the fires.
 */
import { BaseCardItem } from "@/advance/shared/views/cards/BaseCardItem";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { pieceId } from "@/core/goods/goodsKinds";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { Line } from "@/role/suits/luohou/lines";
import type { LinePart } from "@/role/suits/luohou/SuitLine";
import { lineFigure } from "@/role/suits/suitArt";
import { suitFigureStand } from "@/role/suits/views/suitStage";
import { plainItem } from "@/widgets/items/BaseItemView";
import { centredPower } from "@/widgets/numbers/FightView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { heading, ONE_LINE, page, panel, smallPrimaryButton, spacing } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { fireDot, suitDot } from "../redPoints";

const PIECES_IN_ROW = 5;
/** Leaves room for the power above its head. */
const FIGURE_SCALE = 0.66;

const pieceSkin = skin("HarmonyPieceItem", () => {
  const item = plainItem();
  return { root: group({}, item), parts: { item } };
});

/** A part of the harmony suit: the piece that is worn, or a grey one. */
class HarmonyPieceItem extends BaseItemRenderer<LinePart, PartsOf<typeof pieceSkin>> {
  constructor() {
    super(pieceSkin);
  }

  protected override dataChanged({ partType }: LinePart): void {
    // There may be no worn piece for a part. The cell then shows the item of pieceId(partType, 1)
    // in grey, so the part keeps its place in the row.
    const worn = App.equip.line(Line.Harmony).wornPiece(partType);
    this.parts.item.set({ data: new GoodsInfo(worn?.tid ?? pieceId(partType, 1), 1), gray: !worn });
  }
}

const shadowSkin = skin("ShadowView", () => {
  const power = centredPower({ horizontalCenter: 0, top: 0 });
  const { stand, figure } = suitFigureStand();
  stand.set({ horizontalCenter: 0, bottom: 0, scaleX: FIGURE_SCALE, scaleY: FIGURE_SCALE });
  // The figure wears the look of the harmony line, whatever pieces the player has on; updateView
  // does not touch it.
  figure.updatePart(lineFigure(Line.Harmony), AvatarConsts.PART_BODY);
  const pieces = tileList({ renderer: HarmonyPieceItem, columns: PIECES_IN_ROW, gap: spacing.sm, justify: "center" });
  const fires = list({ renderer: BaseCardItem, horizontal: true, gap: spacing.xs });
  const [suitBtn, fireBtn] = [smallPrimaryButton("dsa_go"), smallPrimaryButton("dsa_go")];
  const head = (title: string, button: typeof suitBtn) => row({}, heading(title, { ...ONE_LINE, flex: 1 }), button);
  const root = group(
    FILL,
    page(
      { gap: spacing.md, padding: [12, 20] },
      group({ flex: 1 }, stand, power),
      panel(head("harmony_album_suit", suitBtn), pieces),
      panel(head("harmony_album_fire", fireBtn), scroller({ height: CARD_CELL.height }, fires)),
    ),
  );
  return { root, parts: { power, pieces, fires, suitBtn, fireBtn } };
});

/** What the dark shadow has brought to the album: the pieces of the harmony suit, and the spirit fires. */
export class ShadowView extends BaseUI<PartsOf<typeof shadowSkin>> {
  constructor() {
    super("ShadowView", shadowSkin);
  }

  protected override initEvent(): void {
    const { suitBtn, fireBtn, pieces, fires } = this.parts;
    // The button and the list below it are both doors to the same screen, so tapping a piece works
    // like tapping the button.
    for (const door of [suitBtn, pieces]) this.onTap(door, () => SwitchHelps.openHarmonyEquip());
    for (const door of [fireBtn, fires]) this.onTap(door, () => SwitchHelps.openFireFrame());
    bindRedPoint(suitBtn, suitDot.check, suitDot.events);
    bindRedPoint(fireBtn, fireDot.check, fireDot.events);
    // An event may stand in both lists; the set keeps updateView from being bound to it twice.
    this.refreshOn([...new Set([...suitDot.events, ...fireDot.events])], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { power, pieces, fires } = this.parts;
    const { equip, fire } = App;
    const suit = equip.line(Line.Harmony);
    // The number shown is the sum of both collections, not the player's whole power.
    power.update(suit.power + fire.getAllCap());
    pieces.items = suit.parts;
    // Each entry carries the fire manager next to its card, because the cell is a shared renderer
    // that gets its manager with the data.
    fires.items = fire
      .getAllTemp()
      .sort(fire.cardSort)
      .map((card) => ({ cards: fire, card }));
  }
}
