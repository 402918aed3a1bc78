/*
 * Sets up what surrounds the fight on a palace map: a side view with the closing time, a note on
 * the team and two buttons, and the list of bosses that is offered shortly after the map starts.
 * The note and the time are passed as functions, so they are read when the view calls them and not
 * when the obiter is built.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { MapData } from "@/world/map/MapData";
import { LIST_DELAY_MS, offerBossList } from "../boss/offerBossList";
import { MapWyjBossObiter } from "../modes/boss/bossMaps";
import { BossSideView } from "../modes/hud/BossSideView";
import { teamButton } from "../monsterCamp/monsterPanels";
import { teamBonus } from "../monsterCamp/protocol";

const showBosses = () => void App.ui.showPopup("BossListFrame");

/**
 * With psnum at 0 the note is an empty text, so teamBonus is not asked about a team of nobody.
 */
function describeTeam(): string {
  const { psnum, familynum } = App.team.myTeam;
  return psnum > 0 ? Language.getString("campaign42", teamBonus(psnum, familynum)) : "";
}

/** The bosses of the palace, which are listed at once to choose from. */
export class PalaceBossObiter extends MapWyjBossObiter {
  constructor() {
    super([
      (map) =>
        new BossSideView("PalaceBossListView", map, {
          titleKey: "palace_boss_tab",
          endSecond: () => App.campaign.nextPBOpenTime,
          note: describeTeam,
          buttons: [{ name: "bossBtn", label: "pboss9", tap: showBosses }, teamButton],
        }),
    ]);
  }

  /**
   * The base class sets up the map first, and the list follows after LIST_DELAY_MS. The side
   * view's bossBtn opens BossListFrame by hand.
   */
  protected override init(map: MapData): void {
    super.init(map);
    this.later(LIST_DELAY_MS, offerBossList);
  }
}
