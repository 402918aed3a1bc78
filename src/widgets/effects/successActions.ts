/** The actions of the success banner. Pure: the content build draws one for each. */
export const successActions = {
  /** Activation. */
  jihuo: "jihuo",
  /** Advance to the next step. */
  jinjie: "jinjie",
  /** Level up. */
  shengji: "shengji",
  /** Star up. */
  shengxing: "shengxing",
  /** Breakthrough. */
  tupo: "tupo",
  /** Spirit awakening. */
  jiling: "jiling",
  /** Composing. */
  hecheng: "hecheng",
  /** Strengthening. */
  qianghua: "qianghua",
  /** Devouring. */
  tunshi: "tunshi",
  /** Cultivation. */
  xiulian: "xiulian",
  /** Spirit infusion. */
  zhuling: "zhuling",
  /** Evolution. */
  jinhua: "jinhua",
  /** Refining a weapon. */
  zhulian: "zhulian",
  /** Studying a skill. */
  yanxi: "yanxi",
  /** Learning a talent or a skill. */
  lingwu: "lingwu",
  /** Refining a collected treasure. */
  jilian: "jilian",
  /** Passing a tribulation. */
  dujie: "dujie",
  /** Ascension. */
  feisheng: "feisheng",
  /** A task done. */
  renwu: "renwu",
  /** A place occupied. */
  zhanling: "zhanling",
} as const;

export type SuccessAction = keyof typeof successActions;
