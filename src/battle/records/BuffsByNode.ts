import type { BuffTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { TriggerNode } from "../buffs/buffKinds";

/** Buff rows by id. */
export type BuffTemps = ReadonlyMap<number, BuffTemp>;

/** The buffs that a skill or a unit can fire, sorted by the trigger node at which they do. */
export class BuffsByNode {
  private readonly nodes = new Map<number, Map<number, BuffTemp>>();

  /** Ids without a row are skipped. */
  add(buffIds: readonly number[]): void {
    for (const id of buffIds) {
      const temp = TemplateManager.getBuffTempById(id);
      if (!temp) continue;
      const node = temp.triggerNode ?? TriggerNode.Always;
      const temps = this.nodes.get(node) ?? new Map<number, BuffTemp>();
      this.nodes.set(node, temps.set(temp.id, temp));
    }
  }

  at(node: number): BuffTemps | undefined {
    return this.nodes.get(node);
  }

  clear(): void {
    this.nodes.clear();
  }
}
