const USUAL_DISTANCE = 146;
const ROW_HEIGHT = 116;

/** The place of a piece beside the picture, by turns on the left and on the right. */
export function sidePlace(index: number, count: number, distance = USUAL_DISTANCE) {
  const isLeft = index % 2 === 0;
  const rows = isLeft ? Math.ceil(count / 2) : Math.floor(count / 2);
  return {
    horizontalCenter: isLeft ? -distance : distance,
    verticalCenter: Math.round((Math.floor(index / 2) - (rows - 1) / 2) * ROW_HEIGHT),
  };
}
