/** Where the boxes stand above the mountain, from its foot up. Each has a cloud beneath it in the picture. */
export const BOX_PLACES: readonly { x: number; y: number }[] = [
  { x: 50, y: 370 },
  { x: 350, y: 320 },
  { x: 130, y: 220 },
  { x: 330, y: 130 },
  { x: 190, y: 30 },
];
