import { App } from "@/core/App";
import type { BossMapObiter } from "../modes/boss/BossMapObiter";
import { BossSideView } from "../modes/hud/BossSideView";

function showTeam(): void {
  const popup = App.team.myTeam.tid ? "MonsterCamMyTeamView" : "MonsterNoTeamView";
  void App.ui.showPopup(popup);
}

/** Leads to the player's team, or to one. */
export const teamButton = { name: "teamBtn", label: "monster_camp_team", tap: showTeam };

const buttons = [
  { name: "bossBtn", label: "monster_camp_bosses", tap: () => void App.ui.showPopup("BossListFrame") },
  teamButton,
  { name: "rewardBtn", label: "monster_camp_spoils", tap: () => void App.ui.showPopup("MonsterRewardView") },
];

/** At the side of a hunting camp: its monsters, the player's team, and what the visit has given. */
export const monsterSideView = (id: string) => (map: BossMapObiter) => new BossSideView(id, map, { buttons });
