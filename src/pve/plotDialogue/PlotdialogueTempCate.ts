/*
 * Keeps the lines of the conversations for lookup by id, by type and by group. The lists by type
 * are built at the first request and then shared, while a group is filtered anew on each call.
 */
import type { Table } from "@/core/config/Tables";
import { TemplateManager } from "@/core/config/TemplateManager";
import { groupBy } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import type { PlotLine } from "./protocol";

/** The lines of all conversations, by rising id. */
export class PlotdialogueTempCate {
  private lines = new Map<number, PlotLine>();
  private byType: Record<number, PlotLine[]> | undefined;

  constructor() {
    this.setup(TemplateManager.getTable("plotdialoguetemp"));
  }

  static get instance(): PlotdialogueTempCate {
    return singleton(PlotdialogueTempCate);
  }

  setup(table: Table<"plotdialoguetemp"> = {}): void {
    this.lines = new Map(Object.entries(table).map(([id, line]) => [Number(id), line]));
    // Dropped so that the next request groups the new lines.
    this.byType = undefined;
  }

  getTempById(id: number | undefined): PlotLine | undefined {
    return id === undefined ? undefined : this.lines.get(id);
  }

  getMasTypeTempByMas(plotType: number): readonly PlotLine[] {
    // Sorted before grouping, so the first line of a type is the one a chat begins with.
    this.byType ??= groupBy(
      [...this.lines.values()].toSorted((a, b) => a.id - b.id),
      ({ type }) => type,
    );
    return this.byType[plotType] ?? [];
  }

  getTempListByTypeAndGroup(plotType: number, group: number | undefined): PlotLine[] {
    // Group 0 or none gives an empty list.
    return group ? this.getMasTypeTempByMas(plotType).filter((line) => line.group === group) : [];
  }
}
