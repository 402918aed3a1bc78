/*
 * Shows the goods of the chosen section as a padded grid, with the room used below it. Section
 * changes, goods events and the first display all run through `showGoods`, which reads the bags
 * anew. While the page is hidden it only marks itself stale, and `pageShown` then does the skipped
 * work.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { BagType } from "@/core/goods/BagType";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sumOf } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { colors } from "@/widgets/theme";
import { type BagSection, bagSections, goodsOf } from "../bagSections";
import { goSmelting } from "../smelting";
import { BAG_COLUMNS, bagViewSkin } from "./BagView.skin";
import { padCells } from "./cells";

const LEAST_ROWS = 8;

/** The grid of everything the player carries. */
export class BagView extends BaseUI<PartsOf<typeof bagViewSkin>> {
  /**
   * The section of everything comes first, so index 0 shows all goods.
   */
  private readonly sections = [everything(), ...bagSections.values()];
  private readonly smeltGuard = new TapGuard();
  private isStale = false;

  constructor() {
    super("BagView", bagViewSkin);
  }

  /** A hidden grid does not follow the goods, so it catches up here. */
  pageShown(): void {
    if (this.isStale) this.showGoods();
  }

  protected override initEvent(): void {
    const { sections, goodsScroller, smeltAllBtn } = this.parts;
    this.addEnginEvent(sections, "change", () => {
      // Back to the top, or a shorter section could open at the scroll position of a longer one.
      goodsScroller.scrollV = 0;
      this.showGoods();
    });
    this.onTap(smeltAllBtn, () => {
      // The guard can turn a tap down, which keeps quick repeats from sending the same pieces
      // again.
      if (this.smeltGuard.accept()) goSmelting(true);
    });
    this.refreshOn([GEvent.GOODS_UPDATE, GEvent.GEM_BAG_UPDATE, ...GATE_EVENTS], this.showGoods);
  }

  protected override initData(): void {
    this.parts.sections.items = this.sections;
    this.showGoods();
  }

  private showGoods(): void {
    const { sections, goodsList, capacityTxt } = this.parts;
    // Without a selection the index is negative, and the first section is taken instead.
    const section = this.sections[Math.max(0, sections.selectedIndex)];
    this.isStale = !this.visible;
    if (!section || this.isStale) return;
    // At least 8 rows of 6, so 48 cells; 49 goods need a ninth row and give 54.
    goodsList.items = padCells(goodsOf(section.bags), LEAST_ROWS * BAG_COLUMNS, BAG_COLUMNS);

    // Also true for the section of everything, because that one lists the equipment bag first.
    // Both therefore show the equipment capacity.
    const isEquipment = section.bags[0] === BagType.Equipment;
    // Of all that one has, only equipment ever runs out of room.
    const bags = isEquipment ? [BagType.Equipment] : section.bags;
    const used = sumOf(bags, (bag) => App.goods.getGoodsListByBagType(bag).length);
    const room = sumOf(bags, (bag) => App.player.getBagMaxSize(bag));
    capacityTxt.text = Language.getString(isEquipment ? "bag_equipment_capacity" : "bag_capacity", used, room);
    capacityTxt.textColor = isEquipment && App.player.isEquipBagFull() ? colors.warning : colors.textSoft;
  }
}

function everything(): BagSection {
  // Equipment is filtered out here and put in front below, so that it is neither listed twice nor
  // moved from the first place, which `showGoods` tests.
  const others = bagSections.values().flatMap(({ bags }) => bags.filter((bag) => bag !== BagType.Equipment));
  return { label: "bag_all", bags: [BagType.Equipment, ...others] };
}
