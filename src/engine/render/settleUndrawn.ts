import { type RenderGroup, updateRenderGroupTransforms } from "pixi.js";

/**
 * The renderer lists every node that is added or changed until the next draw, disposed ones too. This empties those
 * lists without drawing, or a hidden tab would grow by the minute.
 */
export function settleUndrawn(group: RenderGroup): void {
  updateRenderGroupTransforms(group);
  // The next draw collects everything afresh, so it needs no list of changed pictures.
  group.structureDidChange = true;
  group.childrenRenderablesToUpdate.index = 0;
  group.childrenRenderablesToUpdate.list.length = 0;
  for (const child of group.renderGroupChildren) settleUndrawn(child);
}
