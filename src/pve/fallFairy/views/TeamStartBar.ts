import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { column, type PartsOf, row, skin, spacer } from "@/engine";
import { checkBox, goldPill, heading, plusButton, primaryButton, RED_DOT, spacing, valueText } from "@/widgets/theme";
import { type Challenges, offerChallenge } from "../buyChallenge";
import { challengesLeft } from "../rules";

/** A full team waits so long for its captain. */
const START_SECONDS = 30;

const barSkin = skin("TeamStartBar", () => {
  const countdownTxt = heading();
  const bubbleGroup = goldPill({ alignSelf: "center", visible: false, keepSpace: true }, countdownTxt);
  const countTxt = valueText({ wordWrap: false });
  const addBtn = plusButton();
  const stakeBox = checkBox("bt81");
  const challengeBtn = primaryButton("campaign114", { width: 240 });
  const root = column(
    { gap: spacing.sm },
    bubbleGroup,
    row({ gap: spacing.sm }, stakeBox, spacer(), countTxt, addBtn),
    row({ justify: "center" }, challengeBtn),
  );
  return { root, parts: { countdownTxt, bubbleGroup, countTxt, addBtn, stakeBox, challengeBtn } };
});

export interface TeamStart extends Challenges {
  /** Whether the player spends a challenge, and so gets cards. */
  stake(stakes: boolean): void;
  start(): void;
  /** Hook: something better than buying, such as an item that is held. */
  instead?(): boolean;
}

/** Beneath a team: its challenges, and the way in. A full team goes in by itself after a while. */
export class TeamStartBar extends BaseUI<PartsOf<typeof barSkin>> {
  private seconds = 0;
  private shownLeft: number | undefined;

  constructor(private readonly mode: TeamStart) {
    super("TeamStartBar", barSkin);
  }

  /** A countdown that runs goes on. A captain without a challenge is not led in again and again while he is away. */
  set isFull(isFull: boolean) {
    const hasReason = !App.team.myTeam.isCaptain || challengesLeft(this.mode.counts()) > 0;
    if (!isFull || !hasReason) this.seconds = 0;
    else if (this.seconds === 0) this.seconds = START_SECONDS;
    this.showCountdown();
  }

  updateCount(): void {
    const { countTxt, challengeBtn, stakeBox } = this.parts;
    const counts = this.mode.counts();
    const left = challengesLeft(counts);
    countTxt.richText = Language.getString("campaign115", left > 0 ? Color.C : Color.D, left, counts.ic ?? 0);
    challengeBtn.icon = left > 0 ? RED_DOT : undefined;
    if (left === this.shownLeft) return;
    this.shownLeft = left;
    stakeBox.selected = left > 0;
    this.mode.stake(stakeBox.selected);
  }

  protected override initEvent(): void {
    const { addBtn, stakeBox, challengeBtn } = this.parts;
    this.onTap(addBtn, this.offerMore);
    this.onTap(challengeBtn, () => this.mode.start());
    this.addEnginEvent(stakeBox, "change", () => {
      if (stakeBox.selected && challengesLeft(this.mode.counts()) <= 0) {
        stakeBox.selected = false;
        this.offerMore();
      }
      this.mode.stake(stakeBox.selected);
    });
    this.addGevent(QVEvent.HEARTBEAT, this.beat);
    // The server has forgotten what the box says.
    this.addGevent(QVEvent.GAME_RECONNECTION, () => this.mode.stake(stakeBox.selected));
  }

  private offerMore(): void {
    if (!this.mode.instead?.()) offerChallenge(this.mode);
  }

  private beat(): void {
    if (this.seconds === 0) return;
    this.seconds--;
    this.showCountdown();
    if (this.seconds === 0 && App.team.myTeam.isCaptain) this.mode.start();
  }

  private showCountdown(): void {
    const { bubbleGroup, countdownTxt } = this.parts;
    bubbleGroup.visible = this.seconds > 0;
    countdownTxt.text = Language.getString("fallf_starts_in", this.seconds);
  }
}
