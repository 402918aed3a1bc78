// Pure: the content build draws what is named here.

export const ArrowEffect = { Mark: "ui_yindao", Sprite: "ui_yindaojingling", Spark: "ui_yindaolizi" } as const;

/** It points up. */
export const ARROW_POINTER = "guide_pointer";
export const POINTER_SIZE = 32;

/** Of light paper, so that the words stand out from every panel. */
export const TIP_PLATE = { name: "guide_tip_plate", width: 204, height: 50 } as const;

/** The plate stands in its middle, and leaves room for the pointer on every side. */
export const TIP_BOX = { width: 322, height: 164 } as const;
