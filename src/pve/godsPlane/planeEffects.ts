/** The sheet effects of the plane. The content draws them under these keys. */
export const PlaneEffect = {
  /** The light round an area that is open. */
  aura: "plane_aura",
} as const;
