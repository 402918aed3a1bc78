/*
 * Runs the guild battle's map on top of the common formation map: it puts up the panels, plays the
 * two entrances one after the other, and turns war events into banners, strength and skill titles.
 * `init` empties the battle state before the base class starts, and the `FAMILY_WAR_BATTLE` event
 * brings the new state in. Streak banners pass through a short queue, in which the end of one
 * starts the next. `dispose` clears the panels, the banner and the queue.
 */
import type { Disposable } from "@/battle/maps/fightSlots";
import { showWarSkillTitle } from "@/battle/visuals/warSkillTitles";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { MapData } from "@/world/map/MapData";
import { SectWarChatView } from "../formation/chat/SectWarChatView";
import { FamilyWarSkillView } from "../formation/hud/FamilyWarSkillView";
import { MapFormationObiter } from "../formation/MapFormationObiter";
import type { Formation } from "../formation/protocol";
import { FamilyWarBossEnemyEnterEff, FamilyWarBossSelfEnterEff } from "./hud/bossBanners";
import { FamilyWarRecordView } from "./hud/FamilyWarRecordView";
import { FamilyWarRightView } from "./hud/FamilyWarRightView";
import { FamilyWarTopView } from "./hud/FamilyWarTopView";
import type { KillStreak } from "./protocol";
import { armySkills } from "./rules";
import { warSkillMode } from "./warMode";

/** Older streaks give way to new ones. */
const MOST_WAITING = 2;

/** The battle of two guilds. */
export class MapFamilyWarObiter extends MapFormationObiter {
  /**
   * Whatever lives as long as the map goes in here to be disposed of with it. The streak banner
   * changes during the battle and has a field of its own.
   */
  private readonly panels: Disposable[] = [];
  private topView: FamilyWarTopView | undefined;
  private banner: FamilyWarRecordView | undefined;
  private readonly streaks: KillStreak[] = [];

  override dispose(): void {
    // First, so that no banner calls the next one as it goes.
    super.dispose();
    // `splice(0)` empties the list as it hands over the panels, so a second `dispose` finds none.
    for (const panel of this.panels.splice(0)) panel.dispose();
    this.banner?.dispose();
    this.streaks.length = 0;
  }

  /**
   * Looked up at each call, because `init` puts a new object in place of the old one.
   */
  protected override formation(): Formation {
    return App.familywar.battleInfo;
  }

  protected override init(map: MapData): void {
    // What the last battle has left would show until the server's word is there.
    App.familywar.battleInfo = {};
    super.init(map);
    this.topView = new FamilyWarTopView();
    this.panels.push(
      this.topView,
      new FamilyWarRightView(),
      new FamilyWarSkillView(warSkillMode),
      new SectWarChatView(),
    );
    const own = new FamilyWarBossSelfEnterEff();
    // Listed before it is shown, so that leaving during the entrance still disposes of it.
    this.panels.push(own);
    own.show(
      this.whileOnMap(() => {
        const foe = new FamilyWarBossEnemyEnterEff();
        // A panel added after `dispose` would stay behind in a list that nobody clears again,
        // hence `whileOnMap` around this callback.
        this.panels.push(foe);
        foe.show(() => {});
      }),
    );
  }

  protected override addEvent(): void {
    super.addEvent();
    this.events.addGevent(GEvent.FAMILY_WAR_BATTLE, this.formationChanged, this);
    this.events.addGevent(GEvent.FAMILY_WAR_DAMAGE, this.attacked, this);
    this.events.addGevent(GEvent.FAMILY_WAR_BARRAGE, (streak) => this.onceShown(() => this.showStreak(streak)));
    this.events.addGevent(GEvent.FAMILY_WAR_STRENGTH, () => {
      // Read when the event comes, so a delayed display shows the strength of its own event.
      const { strength } = App.familywar;
      this.onceShown(() => this.topView?.showStrength(strength));
    });
    this.events.addGevent(GEvent.FAMILY_WAR_SKILL, (skill) => this.onceShown(() => this.showRevival(skill)));
  }

  /** A skill that strikes is named with its attack, and the one that revives here. He may still wait for his turn. */
  private showRevival(skill: number): void {
    if (skill !== armySkills().at(-1)) return;
    showWarSkillTitle(skill, this.units.get(App.playerVo.uid) ?? this._playerHandler);
  }

  private showStreak(streak: KillStreak): void {
    this.streaks.push(streak);
    // With three waiting, 3 - 2 = 1 removes the oldest. With one waiting the count is -1, which
    // `splice` treats as 0. If A is on show while B, C and D arrive, B is dropped.
    this.streaks.splice(0, this.streaks.length - MOST_WAITING);
    if (!this.banner) this.showNextStreak();
  }

  private showNextStreak(): void {
    const streak = this.streaks.shift();
    // With the queue empty, `banner` becomes undefined, and that lets the next streak start at
    // once in `showStreak`.
    this.banner = streak && new FamilyWarRecordView(() => this.showNextStreak());
    if (streak) this.banner?.show(streak);
  }
}
