/*
 * Shows the pets that `taskPets` supplies in a horizontal list, with a hint, the tasks of the
 * selected pet and a button to activate it. `initData` fills the list and picks the pet to open
 * on. From then on a change of selection or an event of `petTaskDot` leads to `updateView`, which
 * redraws everything below the list. No copy of the selected pet is kept: the `pet` getter reads
 * it from the list each time, so drawing and tapping follow the same selection.
 */
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { raiseStar } from "@/advance/shared/views/cards/raiseStar";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import { caption, footer, page, primaryButton, spacing } from "@/widgets/theme";
import { forerunnerOf, tasksOf } from "../petRules";
import { petTaskDot, seaPetChecks, taskPets } from "../redPoints";
import { isPetLocked, MSPetTaskTogItem } from "./MSPetTaskTogItem";

const petTaskSkin = skin("MSPetTaskView", () => {
  const petList = list({ renderer: MSPetTaskTogItem, horizontal: true, requireSelection: true, gap: spacing.md });
  const hintLab = caption({ textAlign: "center" });
  const taskList = claimList();
  const activeBtn = primaryButton("public012");
  return {
    root: page(scroller({ height: CARD_CELL.height }, petList), hintLab, taskList, footer(activeBtn)),
    parts: { petList, hintLab, taskList, activeBtn },
  };
});

/** The pets that are won by tasks, and the tasks of the selected one. */
export class MSPetTaskView extends BaseUI<PartsOf<typeof petTaskSkin>> {
  constructor() {
    super("MSPetTaskView", petTaskSkin);
  }

  private get pet(): UpgradeTemp | undefined {
    return this.parts.petList.selectedItem;
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.petList, "change", this.updateView);
    // The pet is read at the moment of the tap, so one handler serves whichever pet is selected
    // then.
    this.onTap(this.parts.activeBtn, () => this.pet && raiseStar(App.mspet, this.pet));
    this.refreshOn(petTaskDot.events, this.updateView);
  }

  protected override initData(): void {
    const pets = taskPets();
    const dotted = pets.findIndex(({ sonType }) => seaPetChecks.checkMseaPetTaskRPByStype(sonType));
    const open = pets.findIndex((pet) => App.mspet.getStarGrade(pet.sonType) === 0);
    // `findIndex` gives -1 when nothing matches. A pet with a red dot comes first, then the first
    // one not yet owned, then the first in the list: with no dot and the third pet unowned, -1 and
    // 2 give 2; with -1 twice, `Math.max` gives 0.
    const index = Math.max(0, dotted >= 0 ? dotted : open);
    this.parts.petList.set({ items: pets, selectedIndex: index }).scrollToIndex(index);
    // Draws the opening selection directly, without relying on the list to report a change that
    // was made by code.
    this.updateView();
  }

  private updateView(): void {
    const { parts, pet } = this;
    if (!pet) return;
    const { mspet, task } = App;
    const owned = mspet.getStarGrade(pet.sonType) > 0;
    // An id for which the task model has nothing yields an empty array and drops out, so an empty
    // result means that none of the pet's tasks is known yet.
    const tasks = tasksOf(pet).flatMap((tid) => task.getTaskByIdAndType(tid, TaskType.MountSea) ?? []);
    parts.hintLab.text = hintFor(pet, owned, tasks.length > 0);
    parts.taskList.entries = tasks.map((each) => taskEntry(each));
    parts.activeBtn.set({ label: Language.getString(owned ? "mspet_owned" : "public012"), enabled: !owned });
    showRedPoint(parts.activeBtn, mspet.rules.star(pet.sonType).ok);
  }
}

/** A pet can be won before its tasks have begun. */
function hintFor(pet: UpgradeTemp, owned: boolean, hasTasks: boolean): string {
  const forerunner = App.mspet.cardRow(forerunnerOf(pet))?.name ?? "";
  // The order decides which hint wins. A locked pet names its forerunner whatever else holds, and
  // a pet without tasks gets the "later" text even if it is owned.
  if (isPetLocked(pet)) return Language.getString("mspet_needs_forerunner", forerunner);
  if (!hasTasks) return Language.getString("mspet_tasks_later", forerunner);
  return Language.getString(owned ? "mspet_found" : "mspet_task_hint", pet.name ?? "");
}
