/*
 * Lists the introduction's tasks, with the story on top while it is unfinished, and offers a
 * button to go on. The list is built afresh from the models on opening and at each of the opening
 * events, so nothing is kept in the view. The button marks the introduction as seen, closes this
 * screen and leaves the choice of the next one to openBattleTeam.
 */
import { App } from "@/core/App";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import { bodyText, footer, page, panel, primaryButton, sectionHeading, spacing } from "@/widgets/theme";
import { BandSwitch } from "../../model/rules";
import { OPENING_EVENTS, storyEntries } from "../storyEntry";

const openSkin = skin("BattleTeamOpenView", () => {
  const tasks = claimList();
  const enterBtn = primaryButton("band_enter");
  const root = page(
    { gap: spacing.md },
    panel(bodyText("band_opening_desc")),
    sectionHeading("band_opening_tasks"),
    tasks,
    footer(enterBtn),
  );
  return { root, parts: { tasks, enterBtn } };
});

/** The first steps towards a war band, and the way in. */
export class BattleTeamOpenView extends BaseUI<PartsOf<typeof openSkin>> {
  constructor() {
    super("BattleTeamOpenView", openSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.enterBtn, () => {
      // Must come before openBattleTeam, which asks for the status of this switch when it picks a
      // screen. While the opening is still awaited, it would pick this very screen again.
      App.openfeatures.unveil(BandSwitch.Opening);
      App.ui.close(UIConst.BATTLE_TEAM_OPEN);
      SwitchHelps.openBattleTeam();
    });
    this.refreshOn(OPENING_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const tasks = Object.values(App.task.getTasksByType(TaskType.WarBandOpening));
    // The arrow passes the task alone; handing taskEntry straight to map would also give it the
    // index as a second argument.
    this.parts.tasks.entries = [...storyEntries(), ...tasks.map((task) => taskEntry(task))];
  }
}
