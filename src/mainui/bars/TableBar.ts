import { StaticData } from "@/core/config/StaticData";
import { DateUtil } from "@/core/utils/DateUtil";
import { type BarEntry, barEntries } from "../addBarButton";
import { type BarGroups, type BarRecord, barRecord, type OpenBar, rowsOf } from "../barTables";
import type { BarButton } from "../buttons/BarButton";
import { GroupButton } from "../buttons/GroupButton";
import type { SubBar } from "../buttons/SubBar";
import { isButtonDue } from "../isButtonDue";
import { ButtonBar } from "./ButtonBar";

/** A bar that takes any feature's buttons, and orders, holds back and groups them as its tables say. */
export abstract class TableBar<P extends object> extends ButtonBar<P> {
  protected abstract readonly bar: OpenBar;
  protected readonly groups?: { table: BarGroups; subBar: SubBar };
  private readonly groupBtns = new Map<string, GroupButton>();

  /** The button that stands on the bar for a type: its own, or that of the group that it has joined. */
  getEntranceByType(type: string): BarButton | undefined {
    const button = this.getBtnByType(type);
    const group = [...this.groupBtns].find(([groupType]) => this.getChildrenByType(groupType).includes(type));
    return button && (group?.[1] ?? button);
  }

  override getBtnByType(type: string): BarButton | undefined {
    return this.groupBtns.get(type) ?? super.getBtnByType(type);
  }

  getChildrenByType(groupType: string): readonly string[] {
    return this.groups?.table.matchRelation[groupType] ?? [];
  }

  protected entries(): readonly BarEntry[] {
    return barEntries[this.bar].values();
  }

  protected recordOf(type: string): BarRecord {
    return barRecord(rowsOf(this.bar)[type]);
  }

  protected override isWanted(entry: BarEntry): boolean {
    const firstDay = StaticData.ICON_ACTIVE_OPEN[entry.type];
    if (!isButtonDue(this.bar, entry.type)) return false;
    return (!firstDay || DateUtil.openServerDay() >= firstDay) && super.isWanted(entry);
  }

  protected override createButton(entry: BarEntry): BarButton {
    const button = super.createButton(entry);
    if (this.recordOf(entry.type).isSpec) button.showBtnMc = true;
    // Its first dot is no change.
    button.ensureCreated();
    button.on("change", this.resetSort, this);
    return button;
  }

  protected resetSort(): void {
    const groupTypes = Object.keys(this.groups?.table.matchRelation ?? {});
    const grouped = groupTypes.flatMap((type) => this.getChildrenByType(type));
    const standing = [
      ...this.buttons.filter((button) => !grouped.includes(button.btnType)),
      ...groupTypes.flatMap((type) => this.updateGroup(type) ?? []),
    ];
    this.place(standing.sort((a, b) => this.recordOf(a.btnType).index - this.recordOf(b.btnType).index));
  }

  /** Lays out the buttons that stand on the bar itself, which come in their order. */
  protected abstract place(buttons: readonly BarButton[]): void;

  /** A group has a button while one of its members has. */
  private updateGroup(type: string): GroupButton | undefined {
    const members = this.getChildrenByType(type).flatMap((child) => this.getBtnByType(child) ?? []);
    if (members.length === 0 || !this.groups) {
      this.groupBtns.get(type)?.dispose();
      this.groupBtns.delete(type);
      return undefined;
    }
    const group = this.groupBtns.get(type) ?? new GroupButton(type, this.groups.subBar);
    this.groupBtns.set(type, group);
    group.setMembers(members);
    group.showRedPoint = members.some((member) => member.showRedPoint);
    group.call = members.find(({ call }) => call)?.call;
    return group;
  }
}
