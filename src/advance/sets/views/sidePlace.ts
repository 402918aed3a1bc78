const SIDE = { x: 146, rowHeight: 116 } as const;

/** The place of a piece beside the picture, by turns on the left and on the right. */
export function sidePlace(index: number, count: number) {
  const isLeft = index % 2 === 0;
  const rows = isLeft ? Math.ceil(count / 2) : Math.floor(count / 2);
  return {
    horizontalCenter: isLeft ? -SIDE.x : SIDE.x,
    verticalCenter: Math.round((Math.floor(index / 2) - (rows - 1) / 2) * SIDE.rowHeight),
  };
}
