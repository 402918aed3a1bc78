import { sumOf } from "@/core/utils/lists";
import type { DisplayObject, Group, Size } from "@/engine";
import { BUTTON } from "../barMetrics";

const SHRINK_STEP = 0.02;
const SMALLEST = 0.5;

export interface Room extends Size {
  /** The corner in which the first button stands. */
  from: "top left" | "top right" | "bottom right";
  /** Rows fill the width; columns are as few as the height allows. */
  flow: "rows" | "columns";
  /** The size of the buttons while they all fit. */
  scale?: number;
}

/** The largest scale, and the columns at it, at which sections of these lengths fit when each begins a new row. */
function fitButtons(counts: readonly number[], room: Room): { columns: number; scale: number } {
  for (let scale = room.scale ?? 1; ; scale -= SHRINK_STEP) {
    const most = Math.max(1, Math.floor(room.width / (BUTTON.width * scale)));
    for (let columns = room.flow === "rows" ? most : 1; columns <= most; columns++) {
      const rows = sumOf(counts, (count) => Math.ceil(count / columns));
      if (rows * BUTTON.height * scale <= room.height) return { columns, scale };
    }
    if (scale <= SMALLEST) return { columns: most, scale };
  }
}

/** Makes these buttons, and no others, the children of a group. Those that stay keep their touches and effects. */
export function holdOnly(group: Group, buttons: readonly DisplayObject[]): void {
  for (const child of [...group.children]) if (!buttons.includes(child)) child.removeFromParent();
  for (const [index, button] of buttons.entries()) {
    if (group.children[index] !== button) group.addChildAt(button, index);
  }
}

/** Sets buttons out in a grid. However many features there are, they keep to their room: if need be they shrink. */
export function placeButtons(group: Group, sections: readonly (readonly DisplayObject[])[], room: Room): void {
  const counts = sections.map((section) => section.length);
  const { columns, scale } = fitButtons(counts, room);
  const [width, height] = [BUTTON.width * scale, BUTTON.height * scale];
  // The first are painted last, so that what one says in a bubble lies over its neighbours.
  holdOnly(group.set({ width: room.width, height: room.height }), sections.flat().reverse());

  let firstRow = 0;
  for (const section of sections) {
    const rows = Math.ceil(section.length / columns);
    // Even rows, so that none ends up with a single button.
    const rowLength = Math.ceil(section.length / rows);
    for (const [index, button] of section.entries()) {
      const across = (index % rowLength) * width;
      const down = (firstRow + Math.floor(index / rowLength)) * height;
      const x = room.from === "top left" ? across : room.width - width - across;
      const y = room.from === "bottom right" ? room.height - height - down : down;
      button.set({ x, y, scaleX: scale, scaleY: scale });
    }
    firstRow += rows;
  }
}
