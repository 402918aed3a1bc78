const frame = (name: string): string => `onekillpack_json.${name}_png`;

/** The chest of a pack, by its place from 1. */
export const boxPicture = (place: number): string => frame(`okp_box_${place}`);

/** The title that goes with a price; 0 is free. */
export const getOneKPCenter = (price: number): string => frame(`okp_center_${price}`);
