/** The props with which something of this size turns and scales about its centre, and is placed by it. */
export const anchorAtCentre = ({ width, height }: { width: number; height: number }) => ({
  anchorOffsetX: width / 2,
  anchorOffsetY: height / 2,
});
