/*
 * Runs the stone evolution page: it shows the chosen part's level, next level, attributes and
 * cost, and sends the request to evolve it. The choice itself lives in the PartRing, whose change
 * event leads to updateView, and that repaints through updateLevels, updateCost and updateMas.
 * Opening the page and STONE_UPDATE select the weakest part, while GOODS_UPDATE repaints the
 * present one. A tap on the button changes no level here; the page follows the events.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { cssColor } from "@/widgets/theme";
import { ForgingMsgProxy } from "../ForgingMsgProxy";
import { ForgingEffect, forgingPicture } from "../forgingArt";
import { stoneMaster } from "../masters";
import { STONE_KIND } from "../protocol";
import { getNeedEisByGrade, stoneTrack, weakestPosition } from "../rules";
import { inPairs } from "./inPairs";
import { ARROW_SIZE, storeEvoViewSkin } from "./StoreEvoView.skin";
import { StoreItemView } from "./StoreItemView";

/** Stone evolution: a part's level beside its next one, and the master that all parts earn together. */
export class StoreEvoView extends BaseUI<PartsOf<typeof storeEvoViewSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("StoreEvoView", storeEvoViewSkin);
  }

  private get position(): number {
    return this.parts.equip.curequipPart;
  }

  protected override initView(): void {
    const { equip, equipArrow, arrowGroup } = this.parts;
    // The cells must exist before the first select, which marks only those the ring already holds.
    equip.initEquip((position) => new StoreItemView(position));
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    equipArrow.visible = false;
    // The animation replaces the still arrow, which stays when isHigher says no. Half of
    // ARROW_SIZE puts it in the middle of its box.
    const arrow = App.uiEffFactory.getMovieEffect().set({ x: ARROW_SIZE / 2, y: ARROW_SIZE / 2, rotation: 90 });
    arrowGroup.addChild(arrow).play(ForgingEffect.arrow);
  }

  protected override initEvent(): void {
    const { equip, evoBtn, masterGarade } = this.parts;
    this.addEnginEvent(equip, "change", this.updateView);
    this.onTap(evoBtn, this.__evoClickHandler);
    this.onTap(masterGarade, () => SwitchHelps.openStoreMasterFrame(STONE_KIND));
    this.addGevent(GEvent.STONE_UPDATE, this.__autoSelectHandler);
    // Loot comes in all the time, and must not take the player's choice away.
    this.addGevent(GEvent.GOODS_UPDATE, this.updateView);
  }

  protected override initData(): void {
    this.__autoSelectHandler();
  }

  private __autoSelectHandler(): void {
    // No separate repaint is needed, as select emits change even when the weakest part is still
    // the same one.
    this.parts.equip.select(weakestPosition(App.forg.stoneInfo.levels));
  }

  private updateView(): void {
    const { curItem, nextItem, nameIcon, fightView, evoBtn, redPoint } = this.parts;
    const { position } = this;
    curItem.equipPart = position;
    nextItem.equipPart = position;
    nameIcon.source = forgingPicture(position);
    fightView.update(App.forg.stoneInfo.cap);

    const row = stoneTrack.rowOf(position);
    // A part without a row gets its cells, name picture and power, and the remaining texts stay as
    // they were.
    if (!row) return;
    const level = App.forg.getStoneLvGrade(position);
    this.updateLevels(row, level);
    this.updateCost(row, level);
    this.updateMas();
    showRedPoint(evoBtn, RedPointUtils.checkStoreEvoRpByType(position));
    redPoint.visible = RedPointUtils.checkStoreEvoMasRp();
  }

  private updateLevels({ p5 = "", maxgrade }: UpgradeTemp, level: number): void {
    const { curName, nextName, nextGroup, attrs, evoBtn, maxLab } = this.parts;
    // String() lets split work even if the config holds a bare number in p5.
    const names = String(p5).split(",");
    const isTop = level >= maxgrade;
    const next = level + 1;
    // The index is capped at the last name. With a maxgrade of 10, level 4 takes names[4], while
    // level 10 takes names[9]. A missing name becomes an empty text.
    curName.text = Language.getString("store162", level, names[Math.min(level, maxgrade - 1)] ?? "");
    // Past maxgrade the text counts the surplus: with a maxgrade of 10, a next level of 12 is
    // shown as 2.
    nextName.text =
      next > maxgrade
        ? Language.getString("store122_1", next - maxgrade, names[next] ?? "")
        : Language.getString("store162", next, names[next] ?? "");
    nextGroup.visible = level !== maxgrade;
    attrs.compare(
      stoneTrack.attrsAt(this.position, level),
      isTop ? undefined : stoneTrack.attrsAt(this.position, next),
    );
    evoBtn.set({ enabled: !isTop, label: Language.getString(isTop ? "tendons05" : "store161") });
    maxLab.visible = isTop;
  }

  private updateCost(row: UpgradeTemp, level: number): void {
    const { upgradeGroup, costImg, needLab } = this.parts;
    const material = stoneTrack.materialOf(this.position) ?? 0;
    const held = App.goods.getCountByTId(material);
    // The price is that of the level to be reached, so a part at level 3 asks for the cost of 4.
    const needed = getNeedEisByGrade(row, level + 1);
    upgradeGroup.visible = level !== row.maxgrade;
    costImg.goodsTid = material;
    // Holding exactly the amount is enough: 5 of 5 takes Color.C, 4 of 5 takes Color.D.
    needLab.set({ text: Language.getString("public022", held, needed), textColor: needed > held ? Color.D : Color.C });
  }

  private updateMas(): void {
    const { lv, masterDesc, descTxt } = this.parts;
    const grade = App.forg.getStoneMasterGrade(STONE_KIND);
    // At grade 0 the panel describes grade 1 as the first goal, while lv still shows 0. From grade
    // 1 on it describes the grade held.
    const shown = Math.max(grade, 1);
    const row = stoneMaster.rowOf(shown);
    if (!row) return;
    const [reached, wanted] = stoneMaster.tally(App.forg.progress, shown);
    const [key, color] = reached >= wanted ? ["store171", Color.C] : ["store169", Color.D];
    lv.text = Language.getString("tendons01", grade);
    // Five attributes would give two on the first line and three on the second.
    masterDesc.richText = inPairs(AttributeUtil.getAttrArrById(stoneMaster.attrIdOf(shown), "attr3", "attr4"), "\t\t");
    descTxt.richText = Language.getString(key, shown, row.name ?? "", cssColor(color), reached, wanted);
  }

  private __evoClickHandler(): void {
    const { position } = this;
    const material = stoneTrack.materialOf(position);
    // The guard comes last, so it is not asked about a part that has no material.
    if (!material || !this.guard.accept()) return;
    // The check that lights the button's dot also decides here: if it fails, the player is shown
    // the material and nothing is sent.
    if (!RedPointUtils.checkStoreEvoRpByType(position)) {
      OutputAlert.show(material);
      return;
    }
    // Set before the request goes out, so that it already holds this part when a reply is handled.
    App.forg.isOneKey = position;
    SuccessTips.playEffect(SuccessTips.jinhua);
    ForgingMsgProxy.sendStoreEvo(position);
  }
}
