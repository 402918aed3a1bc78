/*
 * Lets the player choose spare pieces by quality box or by tap, and sends their recipes as one
 * batch. The choice (piece id to recipe id) and the box ticks live in App.soul, where the grid's
 * cells read and change the choice too. A changed box stores the ticks, forgets which pieces were
 * listed and sends an event that rebuilds the choice in updateView; a tap on a piece leads just to
 * showCount. Closing the window empties the choice but leaves the ticks for next time.
 */
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { mergeGoods } from "@/core/goods/goodsList";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { padCells } from "@/items/bag/views/cells";
import { materialsOf } from "@/items/compose/rules";
import { listFor } from "@/widgets/rows/listFor";
import { SoulType } from "../../protocol";
import { pieceGrade } from "../../rules/BodyRules";
import { analyViewSkin, BOX_QUALITIES } from "./SoulBodyAnalyView.skin";

const LEAST_TILES = 300;

/** Breaks the chosen spare pieces of a body down. It opens with a body type. */
export class SoulBodyAnalyView extends BasePopFrame<PartsOf<typeof analyViewSkin>> {
  private bodyType = 0;
  /** The pieces that have been listed since the boxes last changed. */
  private readonly listed = new Set<number>();

  constructor() {
    super("SoulBodyAnalyView", analyViewSkin);
  }

  override preData(bodyType: number): void {
    this.bodyType = bodyType;
  }

  protected override initEvent(): void {
    for (const box of this.parts.checkBoxes) this.addEnginEvent(box, "change", this.__checkBoxHandler);
    this.addEnginEvent(this.parts.bodyTabs, "change", this.switchBody);
    this.onTap(this.parts.analyBtn, this.__analyBtnHandler);
    this.refreshOn([GEvent.SOUL_CORE_BAG, GEvent.SOUL_BODY_BOX_CHOOSE], this.updateView);
    // A tap changes the choice but not the pieces, so a new count is enough and the grid need not
    // be rebuilt.
    this.addGevent(GEvent.SOUL_BODY_CHOOSE, this.showCount);
  }

  protected override initData(): void {
    const bodies = rowsOf(SoulType.body).filter((body) => App.soul.bodies.isUnlocked(body));
    this.parts.bodyTabs.set({ items: bodies, visible: bodies.length > 1 });
    // Looked up by son type, because locked bodies are left out and a position need not match a
    // son type.
    this.parts.bodyTabs.selectedIndex = bodies.findIndex(({ sonType }) => sonType === this.bodyType);
    for (const [index, box] of this.parts.checkBoxes.entries()) {
      // A quality that has no stored tick starts unticked.
      box.selected = App.soul.hhCurSelectDir[BOX_QUALITIES[index] ?? 0] ?? false;
    }
    this.updateView();
  }

  protected override removeEvent(): void {
    // The choice outlives this window, so it would still be there at the next opening if it were
    // not emptied here.
    App.soul.soulBodyAnalyList.clear();
  }

  /** Another body starts with nothing ticked: its pieces may be far rarer. */
  private switchBody(): void {
    this.bodyType = this.parts.bodyTabs.selectedItem?.sonType ?? this.bodyType;
    for (const box of this.parts.checkBoxes) box.selected = false;
    // Called directly so that the cleared ticks are stored and the list is rebuilt without waiting
    // for a box to report a change.
    this.__checkBoxHandler();
  }

  /**
   * The boxes choose only among pieces that are new to the list: loot must not tick again what the player unticked. What is
   * worth wearing goes only by a tap of its own.
   */
  private updateView(): void {
    const { soulBodyAnalyList: chosen, hhCurSelectDir } = App.soul;
    const tiles = this.candidates();
    const body = rowOf(SoulType.body, this.bodyType);
    const wanted = new Set(body && App.soul.betterPieces(body).map(({ id }) => id));
    // Copied before the map is emptied, since the loop below needs the old choice. Rebuilding from
    // the current tiles also drops pieces that have left the bag.
    const chosenBefore = new Set(chosen.keys());
    chosen.clear();
    for (const { id, temp, quality } of tiles) {
      const isPlain = hhCurSelectDir[quality] && !wanted.has(id);
      // With quality 5 ticked, a listed piece that the player unticked stays out, while a new one
      // of quality 5 goes in unless it is worth wearing.
      if (this.listed.has(id) ? chosenBefore.has(id) : isPlain) chosen.set(id, temp.id);
      this.listed.add(id);
    }
    listFor(this.parts.pieceList, this.bodyType, padCells(tiles, LEAST_TILES));
    this.showCount();
  }

  /** The plainest first. */
  private candidates() {
    const pieces = App.soul.getCurrSuitEquipByType(this.bodyType).filter(({ resolve }) => resolve);
    const tiles = pieces.flatMap(({ id, tid, quality }) => {
      // A piece without a break-down recipe gives an empty array, so flatMap leaves it out.
      const temp = App.compose.resolveDic[tid];
      return temp ? { id, temp, quality, grade: pieceGrade(tid) } : [];
    });
    // Quality and then grade rise, but the recipe's sort value falls: between two pieces equal in
    // both, sort 9 comes before sort 3.
    return tiles.sort((a, b) => a.quality - b.quality || a.grade - b.grade || (b.temp.sort ?? 0) - (a.temp.sort ?? 0));
  }

  private showCount(): void {
    const { yieldList, hintTxt, analyBtn } = this.parts;
    // The map has one value for each piece, so two pieces with the same recipe count twice. An id
    // without a recipe row drops out.
    const recipes = [...App.soul.soulBodyAnalyList.values()].flatMap(
      (id) => TemplateManager.getComposeTempById(id) ?? [],
    );
    const yields = mergeGoods(recipes.flatMap(materialsOf));
    // Each row gets the same num, the whole number of recipes, and not how many of them yield that
    // goods.
    yieldList.items = yields.map(({ tid, count }) => ({ gid: tid, count, num: recipes.length }));
    hintTxt.visible = recipes.length === 0;
    analyBtn.visible = recipes.length > 0;
  }

  private __checkBoxHandler(): void {
    const ticks = BOX_QUALITIES.map((quality, index) => [quality, this.parts.checkBoxes[index]?.selected]);
    // Stored before the event goes out, because updateView reads the ticks from here.
    App.soul.hhCurSelectDir = Object.fromEntries(ticks);
    // With nothing listed, each piece counts as new and the boxes decide again, which also
    // overrides earlier taps.
    this.listed.clear();
    DispatcherManager.dispatch(GEvent.SOUL_BODY_BOX_CHOOSE);
  }

  private __analyBtnHandler(): void {
    const chosen = App.soul.soulBodyAnalyList;
    if (chosen.size === 0) return;
    // The recipe ids are copied into an array, so clearing the map afterwards does not touch what
    // is sent.
    GoodsMsgProxy.sendBatchCompose([...chosen.values()]);
    chosen.clear();
    // Pieces still in the bag at this point are already listed and no longer chosen, so they come
    // back unticked and a second tap does not send them again.
    this.updateView();
  }
}
