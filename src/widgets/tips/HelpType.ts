/** Keys of "desc_json". A feature adds its help text under `json: { desc: { … } }` and may keep the key to itself. */
export const HelpType = {
  CROSSARENA_FINAL: "CROSSARENA_FINAL",
  FAMILY_SCUFFLE: "FAMILY_SCUFFLE",
  LINGXIAO_HALL: "LINGXIAO_HALL",
  LINGXIAO_WAR: "LINGXIAO_WAR",
  WEAPONSOUL_LOTTERY: "WEAPONSOUL_LOTTERY",
} as const;
