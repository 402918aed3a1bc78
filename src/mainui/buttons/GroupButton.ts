import { BarButton } from "./BarButton";
import type { SubBar } from "./SubBar";

/** Stands for several buttons, which open in a sub-bar. Its bar says when they call for it. */
export class GroupButton extends BarButton {
  private members: readonly BarButton[] = [];

  constructor(
    type: string,
    private readonly subBar: SubBar,
  ) {
    super({ type, click: () => subBar.toggle(this, this.members) });
    this.on("removedFromStage", this.closeSubBar, this);
  }

  setMembers(members: readonly BarButton[]): void {
    const same = members.length === this.members.length && members.every((button, at) => button === this.members[at]);
    this.members = members;
    if (!same && this.subBar.owner === this) this.subBar.showBtns(this, members);
  }

  private closeSubBar(): void {
    if (this.subBar.owner === this) this.subBar.hideBtns();
  }
}
