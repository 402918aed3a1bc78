import { FallFairyChatPop } from "@/pve/fallFairy/views/FallFairyChatPop";
import { ChatTeamView } from "@/social/chat/pages/chatLists";

/** The war band's channel, for those who gather for the trial. */
export class BattleTeamTrialChatPop extends FallFairyChatPop {
  constructor() {
    super("BattleTeamTrialChatPop", "bt68", new ChatTeamView());
  }
}
