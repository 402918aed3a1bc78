/*
 * Sets up the map of the monster god with a side panel that counts to the end of the round and
 * carries a rank button and an invite button. The rank list and its opener are exported, so that
 * the page and the red dots use the same two ranks as the map.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { callGuild } from "@/guild/model/callGuild";
import { GuildOp } from "@/guild/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import { BossMapObiter } from "../modes/boss/BossMapObiter";
import { BossSideView } from "../modes/hud/BossSideView";

export const GOD_RANKS = [RankType.MGOD_FAMILY, RankType.MGOD_SELF];
export const openGodRanks = () => SwitchHelps.openWorldRank(GOD_RANKS, 2);

/**
 * Without a guild the player gets a tip and no question. Otherwise the call goes out on
 * confirming, and the success tip follows when callGuild reports that it did.
 */
function inviteGuild(): void {
  if (!App.family.isJoin) {
    showTip("campaign66");
    return;
  }
  const invite = () => {
    if (callGuild(GuildOp.Invite, Language.getString("campaign64"))) showTip("campaign78");
  };
  Alert.show(Language.getString("campaign80"), { confirm: invite });
}

const buttons = [
  { name: "rankBtn", label: "rank89", tap: openGodRanks },
  { name: "inviteBtn", label: "pboss16", tap: inviteGuild },
];

export class MonsterGodObiter extends BossMapObiter {
  protected override readonly exitQuestion = "damage_leave";

  constructor() {
    super({
      introduces: true,
      panels: [
        (map) =>
          new BossSideView("MgodCamRightView", map, {
            titleKey: "cboss_11",
            // Passed as a function, so each call reads the time from the latest god info.
            endSecond: () => App.campaign.monsterGodInfo.time,
            buttons,
          }),
      ],
    });
  }
}
