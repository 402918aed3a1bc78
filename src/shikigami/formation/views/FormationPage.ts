/*
 * Holds what the two formation pages share: the tabs, and a base class that redraws the page. The
 * tab list's selected row is the one source of the current formation, which `formation` reads
 * afresh each time. A change of tab or one of `ZHENFA_EVENTS` leads to the subclass's
 * `updateView`, and `initData` makes the first call once the tabs have their rows. Each tab
 * follows the same events for its own red dot.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { alter, CENTER, FILL, group, image, type List, list, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { LoopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, redDot, slotHighlight } from "@/widgets/theme";
import { ZHENFA_EVENTS, zhenFaChecks } from "../redPoints";
import { zhenFaIcons } from "../zhenFaArt";

const topItemSkin = skin("SkgmZhenFaTopItem", () => {
  const iconImg = iconView({ horizontalCenter: 0, top: 2, width: 60, height: 60 });
  const nameLab = outlinedText({ ...ONE_LINE, left: 0, right: 0, bottom: 6 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  const redPointImg = redDot({ right: 2, top: 2 });
  return {
    root: group({ width: 100, height: 90, touchThrough: false }, iconImg, nameLab, highlight, redPointImg),
    parts: { iconImg, nameLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** The tab of a formation. Its dot is that of the page it stands on. */
abstract class FormationTab extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof topItemSkin>> {
  /**
   * Does nothing until `initEvent` binds the dot, so `dataChanged` can call it at any time.
   */
  private updateRedPoint: () => void = () => {};
  private readonly motes = new LoopingEffect().set(CENTER);

  constructor() {
    super(topItemSkin);
  }

  protected abstract check(formation: number): boolean;

  protected override initView(): void {
    this.addChild(this.motes);
  }

  /**
   * The particles belong to the selected tab alone; the others have no effect key.
   */
  protected override selectedChanged(): void {
    this.motes.fineKey = this.selected ? EffectData.ty_lizi : undefined;
  }

  protected override initEvent(): void {
    // The row is read when the check runs, not when it is bound, so one binding still fits after
    // the tab is given another formation.
    const check = () => this.data !== undefined && this.check(this.data.sonType);
    this.updateRedPoint = bindRedPoint(this.parts.redPointImg, check, ZHENFA_EVENTS);
  }

  protected override dataChanged({ sonType, name = "" }: UpgradeTemp): void {
    this.parts.iconImg.source = zhenFaIcons.getSkgmZfBtnIcon(sonType);
    this.parts.nameLab.text = name;
    // New data is not one of the bound events, so the dot has to be refreshed by hand.
    this.updateRedPoint();
  }
}

export class SkgmZhenFaTopItem extends FormationTab {
  protected override check(formation: number): boolean {
    return zhenFaChecks.checkOneSkgmZfFightRp(formation);
  }
}

export class SkgmZfUpgradeTopItem extends FormationTab {
  protected override check(formation: number): boolean {
    return zhenFaChecks.checkOneSkgmZfUpgradeRp(formation);
  }
}

export const formationTabs = (renderer: new () => FormationTab): List<UpgradeTemp, FormationTab> =>
  list({ renderer, horizontal: true, gap: 8, requireSelection: true });

/** A circle of the formation, round which things stand. */
export const formationCircle = (side: number) => image({ ...CENTER, width: side, height: side });

/** A page of the formations' pop-up: their tabs, and what it shows of the selected one. */
export abstract class FormationPage<P extends { btnList: List<UpgradeTemp, FormationTab> }> extends BaseUI<P> {
  protected get formation(): number {
    // It is 0 while no tab is selected, so subclasses must cope with a formation that has no row.
    return this.parts.btnList.selectedItem?.sonType ?? 0;
  }

  protected abstract updateView(): void;

  protected listed(): UpgradeTemp[] {
    return App.zhenfa.formations();
  }

  /**
   * A subclass that overrides this must call `super.initEvent()`, or its page no longer follows
   * the tabs and the events.
   */
  protected override initEvent(): void {
    this.addEnginEvent(this.parts.btnList, "change", this.updateView);
    this.refreshOn(ZHENFA_EVENTS, this.updateView);
  }

  /**
   * The tabs come first, as `updateView` reads the formation from their selection.
   */
  protected override initData(): void {
    this.parts.btnList.items = this.listed();
    this.updateView();
  }
}
