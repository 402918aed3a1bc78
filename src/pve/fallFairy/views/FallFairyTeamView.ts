/*
 * Shows the player's team, its chat and the bar that starts the dungeon. It keeps no copy of the
 * team: showTeam and showChat read App.team.myTeam and App.fallfairy again on each event, and the
 * buttons send FallFairyOp messages. What the player types goes through the platform's content
 * check before it is sent. FALL_FAIRY_ENTER leads the player onto the map.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, image, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { MAX_LINE_LENGTH } from "@/social/chat/rules";
import { MOST_MEMBERS } from "@/social/teams/protocol";
import {
  heading,
  inputBox,
  page,
  panel,
  smallButton,
  smallPrimaryButton,
  smallQuietButton,
  spacing,
  textInput,
} from "@/widgets/theme";
import { CampType } from "../../campaign/camps";
import { enterMap } from "../../modes/entry/enterCamp";
import { dungeonChallenges } from "../challenges";
import { RunKind } from "../FallFairyManager";
import { FallFairyMsgProxy } from "../FallFairyMsgProxy";
import { fallFairyArt } from "../fallFairyArt";
import { FallFairyOp } from "../protocol";
import { difficultyOf } from "../rules";
import { FallFairyChatItem } from "./FallFairyChatItem";
import { TeamSlots } from "./TeamSlots";
import { TeamStartBar } from "./TeamStartBar";

/**
 * The least time between two lines of the player, added to GApp.timer.
 */
const CHAT_PAUSE_MS = 3000;
/** The scene of the host's check for what a team says. */
const TEAM_SCENE = 4;

const teamSkin = skin("FallFairyTeamView", () => {
  const typeImg = image("", { width: 96, height: 96 });
  const typeTxt = heading({ wordWrap: false });
  const inviteBtn = smallPrimaryButton("campaign113");
  const worldBtn = smallQuietButton("fallf24");
  // The same function serves the slots and the invite button. It is declared further down, which
  // works because function declarations are hoisted.
  const slots = new TeamSlots(MOST_MEMBERS, invite);
  const chatList = list({ renderer: FallFairyChatItem, gap: spacing.xs });
  const chatScroller = scroller(FILL, chatList);
  const input = textInput("chat_input", { maxChars: MAX_LINE_LENGTH });
  const sendBtn = smallButton("470");
  const startBar = new TeamStartBar({
    ...dungeonChallenges,
    stake: (stakes) => FallFairyMsgProxy.fallFairySend(FallFairyOp.Stake, Number(stakes)),
    // The map is read when the bar starts the run, not when the skin is built, so it is the team's
    // map at that moment.
    start: () => FallFairyMsgProxy.fallFairySend(FallFairyOp.Challenge, App.team.myTeam.sceneid),
  });
  const root = page(
    { gap: spacing.md },
    row({ gap: spacing.md }, typeImg, typeTxt, spacer(), worldBtn, inviteBtn),
    slots,
    panel({ flex: 1, gap: spacing.sm }, group({ flex: 1 }, chatScroller), row(inputBox(input, { flex: 1 }), sendBtn)),
    startBar,
  );
  return { root, parts: { typeImg, typeTxt, inviteBtn, worldBtn, chatList, chatScroller, input, sendBtn, startBar } };
});

function invite(): void {
  const { sceneid } = App.team.myTeam;
  // Without a map there is nothing to ask candidates for, so the popup stays closed.
  if (sceneid) void App.ui.showPopup("FallFairyCallPop", sceneid);
}

/** The members of the team, what they say, and the way in. */
export class FallFairyTeamView extends BaseUI<PartsOf<typeof teamSkin>> {
  /**
   * The GApp.timer value from which the next line may go out. It starts at 0, so the first line
   * doesn't have to wait.
   */
  private nextLineAt = 0;

  constructor() {
    super("FallFairyTeamView", teamSkin);
  }

  protected override initEvent(): void {
    const { inviteBtn, worldBtn, input, sendBtn } = this.parts;
    this.onTap(inviteBtn, invite);
    this.onTap(worldBtn, () => {
      // The shout needs a free place in the team and the consent of the chat gate, which isn't
      // even asked when the team is full. The chat opens in either case.
      const isCalling = App.team.myTeam.psnum < MOST_MEMBERS && App.chat.gate.checkShow();
      if (isCalling) FallFairyMsgProxy.fallFairySend(FallFairyOp.Shout);
      void App.ui.showPopup("FallFairyChatPop");
    });
    this.onTap(sendBtn, this.say);
    this.addEnginEvent(input, "submit", this.say);
    this.refreshOn([GEvent.MY_TEAM_UPDATE], this.showTeam);
    this.refreshOn([GEvent.FALL_FAIRY_CHAT], this.showChat);
    this.refreshOn([GEvent.FALLFAIRY_INFO], () => this.parts.startBar.updateCount());
    this.addGevent(GEvent.FALL_FAIRY_ENTER, this.enter);
  }

  protected override initData(): void {
    this.parts.startBar.updateCount();
    this.showTeam();
    this.showChat();
  }

  private showTeam(): void {
    const { typeImg, typeTxt, startBar, inviteBtn } = this.parts;
    const { tid, ps, sceneid = 0 } = App.team.myTeam;
    // It may have parted while the player was on the map.
    if (!tid) {
      App.ui.close(UIConst.FALL_FAIRY_TEAM);
      return;
    }
    const camp = App.campaign.getTempByMapidAndType(CampType.FallFairy, sceneid);
    const isFull = ps.length >= MOST_MEMBERS;
    inviteBtn.visible = !isFull;
    // Set ahead of the return below, so a map without a camp can't leave the bar marked as full
    // from before. Picture and title keep their last state in that case.
    startBar.isFull = isFull && camp !== undefined;
    if (!camp) return;
    typeImg.source = fallFairyArt(`type_${difficultyOf(camp)}`);
    typeTxt.text = Language.getString("fallf_difficulty", Language.getString(`fallf08_${difficultyOf(camp)}`));
  }

  private showChat(): void {
    const { chatList, chatScroller } = this.parts;
    // A copy, so that lines added to chatInfo later don't change the array that the list is
    // showing.
    chatList.items = [...App.fallfairy.chatInfo];
    // The layout has to take in the new line before the scroll. Otherwise the scroller would still
    // go by the old height and stop short of the last line. Infinity then stands for the lowest
    // position there is.
    this.validateNow();
    chatScroller.scrollV = Number.POSITIVE_INFINITY;
  }

  /** Sends the very text that was checked, however the player goes on typing meanwhile. */
  private say(): void {
    const { input } = this.parts;
    const text = input.text.trim();
    // The refusals are tested one after the other and only the first that applies gives its tip.
    // They leave both the text and the pause as they were.
    if (App.playerVo.forbid) showTip("chat152");
    else if (!text) showTip("chat115");
    else if (GApp.timer < this.nextLineAt) showTip("chat146");
    else {
      // The pause starts before the check has answered, so a rejected line counts too. A line at
      // 10000 sets this to 13000: at 12999 the next one is refused, at 13000 it passes.
      this.nextLineAt = GApp.timer + CHAT_PAUSE_MS;
      input.text = "";
      App.platform.checkContent(TEAM_SCENE, text, (retCode) => {
        if (retCode === 0) FallFairyMsgProxy.fallFairySend(FallFairyOp.Say, text);
        else {
          showTip("fallf_bad_words");
          // The rejected text comes back only into an empty field, so that it doesn't overwrite
          // what the player has typed since.
          input.text ||= text;
        }
      });
    }
  }

  private enter(): void {
    const { tid, sceneid } = App.team.myTeam;
    // The team may be gone by the time the call to enter arrives. What is left of it is cleared,
    // and the player stays where they are.
    if (!tid || !sceneid) {
      App.team.myTeam.reset();
      App.fallfairy.forgetTeam();
      return;
    }
    App.fallfairy.state = RunKind.Team;
    // Must be set before the map is entered: giveUpTeam returns early while it is true. Otherwise
    // closing the team's screen on the way in would make the player leave the team.
    App.fallfairy.isEnter = true;
    App.fallfairy.forgetTeam();
    enterMap(sceneid, [UIConst.FALL_FAIRY_TEAM]);
  }
}
