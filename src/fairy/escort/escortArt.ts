export const escortArt = {
  /** A box on its cloud, by its star. */
  box: (star: number): string => `yaochiescort_json.escort_box_${star}_png`,
  /** The name of a star's boxes. */
  name: (star: number): string => `yaochiescort_json.escort_name_${star}_png`,
  /** The water that they cross. */
  pool: "escort_water_jpg",
  convoy: "yaochiescort_json.escort_convoy_png",
};
