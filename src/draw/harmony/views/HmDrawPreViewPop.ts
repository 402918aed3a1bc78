import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { PER_MILLE_IN_PERCENT } from "@/core/utils/shares";
import { floorOdds, floorsOf } from "@/draw/shared/floors";
import { ItemRenderer, list, type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { type ClaimableGoods, MoonTreasureGoodsItem } from "@/widgets/items/MoonTreasureGoodsItem";
import { heading, hint, insetPanel, spacing } from "@/widgets/theme";
import { HARMONY_LUCK } from "../protocol";

interface FloorRow {
  title: string;
  prizes: ClaimableGoods[];
}

const rowSkin = skin("HmDrawPrePopListItem", () => {
  const titleTxt = heading();
  const goodsList = tileList({ renderer: MoonTreasureGoodsItem, columns: 4, gap: spacing.md });
  return { root: insetPanel(titleTxt, goodsList), parts: { titleTxt, goodsList } };
});

/** The grand prizes of one floor. Those that can no longer be won are dimmed. */
class HmDrawPrePopListItem extends ItemRenderer<FloorRow, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ title, prizes }: FloorRow): void {
    this.parts.titleTxt.text = title;
    this.parts.goodsList.items = prizes;
  }
}

const popSkin = skin("HmDrawPreViewPop", () => {
  const floorList = list({ renderer: HmDrawPrePopListItem, gap: spacing.sm });
  const oddsTxt = hint({ textAlign: "center" });
  const frameGroup = popGroup("lottery06", { width: 470 }, scroller({ maxHeight: 620 }, floorList), oddsTxt);
  return { root: frameGroup, parts: { frameGroup, floorList, oddsTxt } };
});

/** The grand prizes of every floor. Another draw of floors replaces its hooks. */
export class HmDrawPreViewPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  protected readonly drawType: number = HARMONY_LUCK;

  constructor(id = "HmDrawPreViewPop") {
    super(id, popSkin);
  }

  protected override initData(): void {
    const { floorList, oddsTxt } = this.parts;
    const floors = floorsOf(this.drawType).map(({ grand }, index) => ({
      title: this.getTitle(index + 1),
      prizes: grand.map((prize, place) => ({ item: GoodsInfo.of(prize), haveGet: this.isGone(index + 1, place + 1) })),
    }));
    const { chance, guarantee } = floorOdds(this.drawType);
    floorList.items = floors;
    oddsTxt.text = Language.getString("lottery_grand_odds", chance / PER_MILLE_IN_PERCENT, guarantee);
    // Once all are won, none comes for certain any more.
    oddsTxt.visible = floors.some(({ prizes }) => prizes.some(({ haveGet }) => !haveGet));
  }

  protected getTitle(floor: number): string {
    return Language.getString("dsa_10", floor);
  }

  /** Whether the floor is past, or its prize at a place has been won. */
  protected isGone(floor: number, place: number): boolean {
    return App.dsa.getHmDarwCurFloor() > floor || App.dsa.checkHmDrawHasGet(floor, place);
  }
}
