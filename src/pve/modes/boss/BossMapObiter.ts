import { NpcHpView } from "@/battle/hud/NpcHpView";
import type { FoeChoice } from "@/battle/maps/fightEvents";
import type { Disposable } from "@/battle/maps/fightSlots";
import { MapRoleObiter } from "@/battle/maps/MapRoleObiter";
import type { NodeVO } from "@/battle/maps/NodeVO";
import type { BaseAvatarHandler } from "@/battle/units/BaseAvatarHandler";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import type { XY } from "@/core/utils/GMath";
import { existing } from "@/core/utils/singleton";
import type { MapData } from "@/world/map/MapData";
import type { BossBelong, HitRecord } from "@/world/map/protocol";
import { MapStatus } from "@/world/scene/MapController";
import { BlessingView } from "../hud/BlessingView";
import { hasUnseenRoll } from "../hud/LuckyRollAction";
import { BossIntroduction } from "./BossIntroduction";
import { type BelongType, HateList } from "./HateList";
import type { RobotAllies } from "./RobotAllies";

const ROLL_CHECK_MS = 250;

/** What stands at the side of a boss map, or over it. */
export interface MapPanel extends Disposable {
  /** Runs once a second, and whenever a boss changes hands. */
  refresh?(): void;
}

export interface BossMapOptions {
  /** The boss is introduced by its name, and the fight waits for that. */
  introduces?: boolean;
  /** Made-up fighters who join in for show. */
  allies?: (map: BossMapObiter) => RobotAllies;
  /** Each is made as the map starts, and ends with it. */
  panels?: readonly ((map: BossMapObiter) => MapPanel | undefined)[];
}

/**
 * The fight against the bosses of a map, alone or with others. A mode says by its options what the map shows beside
 * them, and the server decides everything else.
 */
export class BossMapObiter extends MapRoleObiter {
  /** Who has struck the player lately, and so how matters stand between them. */
  readonly hate = new HateList();
  private readonly panels: MapPanel[] = [];
  private allies: RobotAllies | undefined;
  private introduction: BossIntroduction | undefined;
  /** The boss that the player chose or struck last. */
  private bossId = 0;

  constructor(protected readonly options: BossMapOptions = {}) {
    super();
  }

  get sceneType(): number {
    return this._type;
  }

  get target(): BaseAvatarHandler | undefined {
    return this.liveTarget;
  }

  get belongType(): BelongType {
    return this.hate.belongType;
  }

  get birthPoints(): readonly XY[] {
    return this._birthNodes;
  }

  /** Who owns the boss that the player fights, or has turned from to fight a rival; or else the map's first. */
  get belong(): BossBelong | undefined {
    const { target } = this;
    const bossId = target?.data.isboss ? target.data.id : this.bossId;
    return bossId ? this._belongInfo.get(bossId) : [...this._belongInfo.values()][0];
  }

  ownerOf(bossId: number): BossBelong | undefined {
    return this._belongInfo.get(bossId);
  }

  override checkNextAction(): void {
    super.checkNextAction();
    this.allies?.checkNextAction();
  }

  override dispose(): void {
    this.introduction?.dispose();
    this.allies?.dispose();
    for (const panel of this.panels.splice(0)) panel.dispose();
    super.dispose();
  }

  protected override init(map: MapData): void {
    super.init(map);
    this.panels.push(new BlessingView(), ...(this.options.panels ?? []).flatMap((make) => make(this) ?? []));
    this.allies = this.options.allies?.(this);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(QVEvent.HEARTBEAT, this.__updateBelongHandler, this);
    // A boss chosen in a list is an ordinary target: it stays one until it dies or another is picked.
    this.events.addGevent(GEvent.BOSS_SELECTED, ({ id }) => this.__selectedFoeHandler({ id }));
  }

  protected override addNode(node: NodeVO): void {
    super.addNode(node);
    const boss = this._foesDic.get(node.id);
    if (!boss) return;
    if (this.canShowBossName(boss)) this.introduce(node, boss);
    else if (this.mapStarted) boss.selectedFoe = this._playerHandler;
  }

  protected canShowBossName({ data }: BaseAvatarHandler): boolean {
    return this.options.introduces === true && data.isboss && !this.introduction;
  }

  /** While the player is at a rival, a mark at the boss's bar leads back to the boss. */
  protected override strike(foe: BaseAvatarHandler): void {
    super.strike(foe);
    const bar = existing(NpcHpView);
    if (foe.data.isboss) bar?.hideAtkEff();
    else bar?.showAtkEff();
    this.noteBoss();
  }

  protected override __selectedFoeHandler(choice: FoeChoice): void {
    super.__selectedFoeHandler(choice);
    this.noteBoss();
  }

  protected override __mapAttackHandler(batches: readonly HitRecord[]): void {
    super.__mapAttackHandler(batches);
    const me = this._playerHandler.data.id;
    for (const { u, l } of batches) {
      if (this._roleDict.has(u) && l.some(({ id }) => id === me)) this.hate.add(u);
    }
  }

  protected __updateBelongHandler(): void {
    if (this._mapStatus === MapStatus.Over) return;
    this.hate.update(this.target);
    this.allies?.plan();
    this.updateBelongView();
  }

  /** The last roll for a boss's treasure comes as it falls, and the result would cover it. */
  protected override playBonesEffect(): void {
    if (hasUnseenRoll()) this.later(ROLL_CHECK_MS, () => this.playBonesEffect());
    else super.playBonesEffect();
  }

  protected override updateBelongView(): void {
    for (const panel of this.panels) panel.refresh?.();
  }

  /** Its bar shows from then on, as that also leads back to the boss from a rival met on the way. */
  private noteBoss(): void {
    const boss = this.target?.data;
    if (!boss?.isboss) return;
    this.bossId = boss.id;
    NpcHpView.of(boss)?.show(boss);
  }

  private introduce(node: NodeVO, boss: BaseAvatarHandler): void {
    this.pauseRun();
    this.introduction = new BossIntroduction(node, boss, () => {
      this._playerHandler.cameraThis();
      if (!this.isStartRun || this._mapStatus !== MapStatus.Paused) return;
      this.startRun();
      this.checkNextAction();
    });
  }
}
