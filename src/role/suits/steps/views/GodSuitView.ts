/*
 * Runs the page of one suit: a pager with three inner tabs, the part tiles in two columns, and a
 * light effect on each side. The wanted tab is checked in preData and selected in initData once
 * the page is ready. A change of tab ends in updateView, which passes the tab to the tiles, the
 * power display and the light effects. Step events and a new selection lead to the same
 * updateView, so what is shown depends on the current tab and the suit alone.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, group, type PartsOf } from "@/engine";
import { BagTab } from "@/items/bag/BagTab";
import { BaseTogTweenUtil } from "@/widgets/buttons/BaseTogTweenUtil";
import { addLightRing } from "@/widgets/effects/addLightRing";
import type { Tab, TabPage } from "@/widgets/kit/Tab";
import { TabPager } from "@/widgets/kit/TabPager";
import { subTabSkin } from "@/widgets/theme";
import { SuitTab } from "../../protocol";
import { hasWorkOn, STEP_EVENTS, suitChecks } from "../../redPoints";
import { BEAM_HEIGHT, SuitEffect } from "../../suitArt";
import { bindPackButton } from "../../views/bindPackButton";
import type { StepSuit } from "../StepSuit";
import { GodQuenChingView } from "./GodQuenChingView";
import { GodSuitAttrPop } from "./GodSuitAttrPop";
import { GodSuitItemView } from "./GodSuitItemView";
import { godSuitViewSkin } from "./GodSuitView.skin";
import { GodSuitCastView, GodSuitEquipView } from "./oneKeyPanels";

const TABS = Object.values(SuitTab);

/** The page of the god, Qisha or Pojun suit: its ten parts round the panel for stepping up, quenching or casting. */
export class GodSuitView extends BaseUI<PartsOf<typeof godSuitViewSkin>> {
  private readonly pager: TabPager;
  private readonly tiles: GodSuitItemView[];
  /**
   * Field initialisers run after super has returned, so the skin's parts can already be used here.
   * One effect is made per column, at the same index.
   */
  private readonly lineEffects = this.parts.columns.map(() => App.uiEffFactory.getMovieEffect());
  /**
   * Tabs whose tiles have already played their entrance on this page.
   */
  private readonly visited = new Set<SuitTab>();
  private refreshTarget: (() => void) | undefined;
  private wantedTab: number = SuitTab.Step;

  constructor(private readonly suit: StepSuit) {
    super("GodSuitView", godSuitViewSkin);
    // The panels are passed as factories, so they need not exist before the pager asks for them.
    const tabs = [
      this.innerTab(SuitTab.Step, "godSuitBtn", "public088", () => new GodSuitEquipView(suit)),
      this.innerTab(SuitTab.Quench, "quenchingBtn", "godsuit24", () => new GodQuenChingView(suit)),
      this.innerTab(SuitTab.Cast, "castBtn", "godsuit16", () => new GodSuitCastView(suit)),
    ];
    const { subTabRow: row, panels: pages } = this.parts;
    const tabChanged = () => this.tabChanged();
    this.pager = new TabPager({ row, pages, buttonSkin: subTabSkin, tabs: () => tabs, tabChanged });
    // Parts to which the quench track gives no sub get no tile.
    this.tiles = suit.family.parts
      .filter((part) => suit.quench.subOf(part))
      .map((part) => new GodSuitItemView(suit, part));
  }

  /** A link may lead to a tab that is still locked. */
  preData(tab: number = SuitTab.Step): void {
    // A number that is no tab and a tab whose gate is closed both fall back to stepping, without a
    // tip.
    const isOpen = TABS.some((each) => each === tab && this.isTabOpen(each));
    this.wantedTab = isOpen ? tab : SuitTab.Step;
    if (this.initFinish) this.pager.select(this.wantedTab);
  }

  private get tabType(): SuitTab {
    // The pager has no current tab before the first selection, and stepping stands in for it.
    return TABS.find((tab) => tab === this.pager.current?.key) ?? SuitTab.Step;
  }

  protected override initView(): void {
    const { columns, lights, targetBtn } = this.parts;
    const { packLine } = this.suit.family;
    for (const [side, light] of lights.entries()) {
      // The left beam is the right one mirrored.
      const effect = this.lineEffects[side]?.set({ scaleX: side === 0 ? -1 : 1 });
      if (!effect) continue;
      // Stretches the beam to the light's height: a light half as high as BEAM_HEIGHT gives a
      // scale of 0.5. It is called once below as well, because the listener alone would wait for
      // the next resize.
      const stretch = () => effect.set({ scaleY: light.height / BEAM_HEIGHT });
      // The zero-sized group marks the centre of the light, which keeps the effect's origin there
      // however the light is resized.
      light.addChild(group({ ...CENTER, width: 0, height: 0 }, effect));
      light.on("resize", stretch);
      stretch();
    }
    for (const tile of this.tiles) columns[tile.side]?.addChild(tile);
    addLightRing(targetBtn);
    // A family without a packLine, such as Qisha or Pojun, hides the target button and leaves
    // refreshTarget undefined, which is why it is called with ?. later.
    if (packLine) this.refreshTarget = bindPackButton(targetBtn, packLine, () => this.tabType === SuitTab.Step);
    else targetBtn.visible = false;
  }

  protected override initEvent(): void {
    const { resolveBtn, attrBtn } = this.parts;
    this.onTap(resolveBtn, () => SwitchHelps.openBag(BagTab.Decompose));
    // Tab and suit are read on the tap, so the pop-up sums up the tab that is showing then.
    this.onTap(attrBtn, () => App.ui.popup(UIConst.GOD_SUIT, GodSuitAttrPop, null, this.tabType, this.suit));
    this.refreshOn([...STEP_EVENTS, GEvent.GOD_SUIT_ITEM_SEL], this.updateView);
    bindRedPoint(resolveBtn, () => suitChecks.checkResolveColorEqui(this.suit.family.bag), STEP_EVENTS);
  }

  protected override initData(): void {
    this.pager.select(this.wantedTab);
    new BaseTogTweenUtil().registerTog(...TABS.map((tab) => this.pager.buttonOf(tab)));
  }

  private innerTab(key: SuitTab, name: string, label: string, page: () => TabPage): Tab {
    const redDot = { check: () => hasWorkOn(this.suit, key), events: STEP_EVENTS };
    return { key, name, label, page, redDot, teaser: true, opens: (withTip) => this.isTabOpen(key, withTip) };
  }

  private isTabOpen(tab: SuitTab, withTip = false): boolean {
    const { passed, camp, floors } = this.suit.tabGate(tab);
    // preData asks silently; a tip appears only when the caller wants one.
    if (!passed && withTip) showTip("godsuit44_1", camp, floors);
    return passed;
  }

  private tabChanged(): void {
    this.parts.resolveBtn.visible = this.tabType === SuitTab.Step;
    // The pack button's condition depends on the tab, so it has to be asked again on each change.
    this.refreshTarget?.();
    this.updateView();
    // Tiles already hold the new tab's content when they animate, and coming back to a tab does
    // not repeat the entrance.
    if (this.visited.has(this.tabType)) return;
    this.visited.add(this.tabType);
    for (const tile of this.tiles) tile.playTween();
  }

  private updateView(): void {
    this.parts.power.update(this.suit.getCapByTabType(this.tabType));
    for (const tile of this.tiles) tile.updateView(this.tabType);
    for (const [side, effect] of this.lineEffects.entries()) {
      const key = this.lineEffect(this.suit.family.lines[side] ?? 0);
      effect.visible = key !== undefined;
      // Play is called only for a different key, so the frequent refreshes do not restart a beam
      // that is already running.
      if (key && key !== effect.key) effect.play(key);
    }
  }

  private lineEffect(line: number): string | undefined {
    const { suit, tabType } = this;
    // Line grades are minimums, so a beam needs the whole column at grade 1 or more: four cast
    // parts and one uncast stay dark. Quenching has no beam.
    if (tabType === SuitTab.Step && suit.getSuitGradeByLine(line) > 0) return SuitEffect.SHENZHUANG_XIANTIAO1;
    if (tabType === SuitTab.Cast && suit.getCastLineGradeBySub(line) > 0) return SuitEffect.SHENZHUANG_XIANTIAO2;
    return undefined;
  }
}
