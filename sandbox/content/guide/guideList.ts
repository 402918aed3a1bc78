import type { GuideEntry } from "@/core/guide/GuideEntry";

/**
 * The rows of a trigger list, from the guide that each completed task (or each chapter, realm or rebirth reached) starts.
 *
 * ```ts
 * tables: { task_guide: guideList({ 2: { gid: GuideId.RoleWear } }) }
 * ```
 */
export function guideList(guides: Readonly<Record<number, GuideEntry>>): Record<number, GuideEntry> {
  return Object.fromEntries(Object.entries(guides).map(([id, entry]) => [id, { ...entry, ids: [Number(id)] }]));
}
