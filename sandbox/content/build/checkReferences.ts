/*
 * Checks the merged content for dangling names before they can reach the game. Each source's
 * `references` functions are run over the merged rows of their table, whichever feature added
 * them, and `exists` looks each target up in the plan or the data. Group members are checked
 * against the plan's files alone.
 */
import { ContentError } from "./ContentError";
import type { Plan } from "./Plan";
import type { PlannedSource } from "./PlannedContent";
import type { MergedData } from "./planData";
import type { Reference } from "./references";

/** Fails with every table row and resource group that names something missing. */
export function checkReferences(plan: Plan, data: MergedData, sources: readonly PlannedSource[]): void {
  // Problems are gathered and thrown together, so one run names them all.
  const problems: string[] = [];
  for (const { file, content } of sources) {
    for (const [table, referencesOf] of Object.entries(content.references ?? {})) {
      for (const row of data.tables.get(table)?.entries() ?? []) {
        // The definition's type ties each function to its table's rows; merging the tables has lost that tie.
        const references: readonly Reference[] = Reflect.apply(referencesOf, undefined, [row.value]);
        for (const reference of references.filter((each) => !exists(each, plan, data))) {
          const kind = reference.kind === "row" ? `${reference.table} row` : reference.kind;
          problems.push(`${row.file}: ${table} row "${row.key}" names the missing ${kind} "${reference.target}"`);
        }
      }
    }
    for (const [group, members] of Object.entries(content.groups ?? {})) {
      for (const member of members.filter((each) => !plan.hasFile(each))) {
        problems.push(`${file}: group "${group}" names the missing resource "${member}"`);
      }
    }
  }
  if (problems.length > 0) throw new ContentError(...problems);
}

function exists(reference: Reference, plan: Plan, data: MergedData): boolean {
  // An empty, zero or absent target counts as pointing at nothing, and passes.
  if (!reference.target) return true;
  // Ids may be numbers while the lookups take strings: 12 is sought as "12".
  const target = String(reference.target);
  switch (reference.kind) {
    case "row":
      return data.tables.get(reference.table)?.has(target) ?? false;
    case "resource":
      // A picture inside a sheet is no file of its own, so frames count too.
      return plan.hasFile(target) || plan.hasFrame(target);
    case "text":
      return data.texts.has(target);
  }
}
