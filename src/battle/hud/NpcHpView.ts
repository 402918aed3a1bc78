/*
 * Shows the life of one boss at a time and lets the bar run down behind the hits. show fills the
 * parts and registers update for every frame; progress merely notes the HP to run to, and update
 * starts, drives and releases the pooled HpLowerAction that moves the bar. A new target waits
 * until the running decrease is finished, and hiding after a death waits for both, so the last
 * blow is still seen. Panels, rewards and boxes come from slots that may be empty.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GObj } from "@/core/pools/GObj";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { singleton } from "@/core/utils/singleton";
import { type Group, type PartsOf, Tween } from "@/engine";
import { traitsHere } from "@/world/scene/sceneTypes";
import type { BattleAvo } from "../records/BattleAvo";
import { MonsterVO } from "../records/MonsterVO";
import { bossIdentity, godForceMark, showGodForceTip, showWeaknessTip } from "./bossMarks";
import { HpLowerAction } from "./HpLowerAction";
import { hpBarArt } from "./hudArt";
import {
  bossRewardsSlot,
  currentBossSlot,
  type DamageRankPanel,
  damageRankPanelSlot,
  fightBoxesSlot,
  type PveDamagePanel,
  pveDamagePanelSlot,
} from "./hudSlots";
import { npcHpSkin, USUAL_TOP } from "./NpcHpView.skin";

const BOX_GOODS = 310413001;

/** A boss that cannot die loses its whole bar over this many of the player's first blow, and is refilled near the end. */
const ENDLESS = { blows: 3000, usualBlow: 10_000, refillLayers: 10 };

/** The large HP bar of the boss that the player is fighting. */
export class NpcHpView extends BaseUI<PartsOf<typeof npcHpSkin>> {
  /**
   * Compared by identity: progress and hideByDie ignore every other unit. It is undefined while
   * the bar is hidden.
   */
  private boss: MonsterVO | undefined;
  private running: HpLowerAction | undefined;
  /** Of the hits that come during a decrease, only the last one's result is kept. */
  private waitingTarget: number | undefined;
  private hideWhenSettled = false;
  private rankPanel: DamageRankPanel | undefined;
  private pvePanel: PveDamagePanel | undefined;

  constructor() {
    super("NpcHpView", npcHpSkin);
  }

  static get instance(): NpcHpView {
    return singleton(NpcHpView);
  }

  /** The bar for a boss. Any other unit has none, so an ordinary fight neither builds it nor fetches its art. */
  static of(unit: BattleAvo | undefined): NpcHpView | undefined {
    return unit instanceof MonsterVO && unit.isboss ? NpcHpView.instance : undefined;
  }

  /** Shows nothing for a unit that is no boss. */
  show(boss: BattleAvo | undefined): void {
    // The same boss again is left alone, since a refresh would reset the bar in the middle of a
    // decrease.
    if (!(boss instanceof MonsterVO) || !boss.isboss || boss === this.boss) return;
    // Targets noted for the previous boss mean nothing on the new one's scale, so they go before
    // the bar is reset.
    this.dropDecreases();
    this.boss = boss;
    this.refresh(boss);
    // When one boss follows another on a bar that is already up, only the contents change, and
    // update is not registered again.
    if (this.parent) return;
    App.enterFrame.registeEnterFrame(this.update, this);
    App.layer.addToLayer(this, Layer.MapOverlay);
    this.parts.show_mc.play();
  }

  /** Runs the bar down to what the boss has left. */
  progress(boss: BattleAvo | undefined): void {
    if (!boss || boss !== this.boss) return;
    this.showBoxes();
    if (this.rankPanel) this.rankPanel.bossId = boss.id;
    currentBossSlot.get()?.(boss.id);
    // A bar that has reached 0 takes no new target until reset fills it.
    if (this.parts.bar.curr_hp <= 0) return;
    this.waitingTarget = App.scene.isInfinityHpScene() ? this.endlessHp(boss.attr.hp) : boss.attr.lefthp;
  }

  hide(): void {
    if (!this.parent) return;
    this.boss = undefined;
    // A top set from outside lasts only until the bar is hidden.
    this.top = USUAL_TOP;
    this.dropDecreases();
    this.dropPanels();
    this.hideAtkEff();
    this.parts.show_mc.stop();
    App.enterFrame.unRegisteEnterFrame(this.update, this);
    this.removeFromParent();
  }

  /** Hides the bar of this boss once it has run down. */
  hideByDie(boss: BattleAvo): void {
    if (boss === this.boss) this.hideWhenSettled = true;
  }

  showAtkEff(): void {
    const { atkEffGroup, atkMark } = this.parts;
    // Without this return, each further call would put another looping tween on the mark.
    if (atkEffGroup.visible) return;
    atkEffGroup.visible = true;
    Tween.get(atkMark, { loop: true }).set({ zoom: 1 }).to({ zoom: 1.2 }, 300).to({ zoom: 1 }, 300);
  }

  hideAtkEff(): void {
    this.parts.atkEffGroup.visible = false;
    // The looping tween does not end by itself, so hiding the group alone would leave it running.
    Tween.removeTweens(this.parts.atkMark);
  }

  getAtkEffGroup(): Group {
    return this.parts.atkEffGroup;
  }

  protected override initEvent(): void {
    const { rewardBtn, boxBtn, atkEffGroup, foibleImg, godForceImg } = this.parts;
    // The boss is looked up at the moment of the tap, so handlers registered once serve whichever
    // boss is shown, and a tap without one does nothing.
    const withBoss = (act: (boss: MonsterVO) => void) => () => this.boss && act(this.boss);
    this.onTap(foibleImg, withBoss(showWeaknessTip));
    this.onTap(godForceImg, withBoss(showGodForceTip));
    this.onTap(rewardBtn, withBoss(previewRewards));
    this.onTap(boxBtn, () => fightBoxesSlot.get()?.open());
    this.onTap(atkEffGroup, withBoss(askToAttack));
    this.addGevent(GEvent.PVE_TOTAL_DAMAGE, () => this.progress(this.boss));
  }

  private refresh(boss: MonsterVO): void {
    const { bar, headIcon, titleImg, nameTxt, foibleImg, godForceImg, rewardBtn } = this.parts;
    const { icon, name, title } = bossIdentity(boss);
    nameTxt.text = name;
    // A title takes the place of the head. Without one, the boss's own portrait goes before the
    // picture found by its icon.
    headIcon.source = title ? "" : (boss.portrait ?? IconManager.getBossHeadIconById(icon));
    titleImg.source = title ? hpBarArt(`hp_title_${title}`) : "";
    foibleImg.source = boss.foible ? hpBarArt(`hp_lab_${boss.foible}`) : "";
    godForceImg.source = godForceMark(boss);
    for (const mark of [foibleImg, godForceImg]) mark.visible = Boolean(mark.source);
    rewardBtn.visible = bossRewardsSlot.get()?.offered() ?? false;
    this.showBoxes();
    // Sets bar and trail at once, so a boss that is already wounded appears at its present HP
    // without a decrease. hpc is the number of layers, which reset clamps.
    bar.reset(boss.attr.hp, boss.attr.lefthp, boss.hpc);
    // In an endless scene the HP is reckoned from damage and refilled, so a percentage would not
    // tell how near the end is.
    bar.parts.progTxt.visible = !App.scene.isInfinityHpScene();
    this.addPanels();
  }

  /** The guild's others go on winning them, and the player may take them while he fights. */
  private showBoxes(): void {
    const { boxBtn } = this.parts;
    const boxes = fightBoxesSlot.get();
    boxBtn.visible = boxes?.offered() ?? false;
    if (!boxes || !boxBtn.visible) return;
    const label = Language.getString("playerInfo01", boxes.count());
    boxBtn.set({ label, icon: IconManager.getGoodsIconSrc(BOX_GOODS) });
  }

  private update(): void {
    const { bar } = this.parts;
    // One branch runs per frame, and the order matters: a finished action is released first, a
    // running one goes on, a waiting target comes next, and hiding is considered only when none of
    // these is left.
    if (this.running?.finish) {
      this.running.dispose();
      this.running = undefined;
    } else if (this.running) {
      this.running.update();
    } else if (this.waitingTarget !== undefined) {
      // init has to precede start, which already plans the first step towards the target. The run
      // begins where the bar stands now.
      this.running = GObj.create(HpLowerAction).init(this.waitingTarget);
      this.waitingTarget = undefined;
      this.running.start(bar, bar.curr_hp);
    } else if (this.hideWhenSettled) {
      this.hide();
    }
  }

  private endlessHp(total: number): number {
    const panel = this.pvePanel;
    // Without the panel there is no damage to reckon from, and the bar stays full.
    if (!panel) return total;
    // With a total of 3,000,000 and a first blow of 500, a point of damage costs 3,000,000 / 500 /
    // 3000 = 2 HP, so 3000 such blows would use up the whole total. A first blow of 0 is replaced
    // by the usual one.
    const hpPerDamage = total / (panel.firstDamage || ENDLESS.usualBlow) / ENDLESS.blows;
    const hp = total - panel.totalDamage * hpPerDamage;
    if (hp > ENDLESS.refillLayers * this.parts.bar.stage_hp) return hp;
    // The count starts anew along with the full bar; otherwise the next call would again find the
    // old damage. The bar jumps up to the total, as HpLowerAction does not run upwards gradually.
    panel.totalDamage = 0;
    return total;
  }

  private dropDecreases(): void {
    // dispose hands the action back to its pool, where it may be given out again, so the reference
    // must go too.
    this.running?.dispose();
    this.running = this.waitingTarget = undefined;
    this.hideWhenSettled = false;
  }

  private addPanels(): void {
    // A panel that is already up is kept when the boss changes; a new one is fetched only if there
    // is none.
    if (!traitsHere().tellsDamage) this.rankPanel ??= damageRankPanelSlot.get()?.();
    if (App.scene.isShowPveDamageRank()) this.pvePanel ??= pveDamagePanelSlot.get()?.();
    for (const panel of [this.rankPanel, this.pvePanel]) if (panel) this.parts.panels.addChild(panel);
    if (this.rankPanel && this.boss) this.rankPanel.bossId = this.boss.id;
  }

  private dropPanels(): void {
    this.parts.panels.disposeChildren();
    // The panels have been disposed with their column's children, so the next show has to fetch
    // new ones.
    this.rankPanel = this.pvePanel = undefined;
  }
}

function previewRewards(boss: MonsterVO): void {
  bossRewardsSlot.get()?.preview(boss);
}

/**
 * Starts no attack itself, but announces the boss's id as the selected foe.
 */
function askToAttack(boss: MonsterVO): void {
  DispatcherManager.dispatch(GEvent.MAP_SELECTED_FOE, { id: boss.id });
}
