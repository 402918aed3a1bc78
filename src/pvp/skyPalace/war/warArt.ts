/** The pictures of the war, by camp. */
export const campArt = {
  /** The small mark beside names, and the crest. */
  mark: (camp: number) => `lingxiaowarmap_json.lxwm_logo_${camp}_png`,
  crest: (camp: number) => `lingxiaowar_json.lxw_crest_${camp}_png`,
  tower: (camp: number) => `lingxiaowar_json.lxw_tower_${camp}_png`,
};
