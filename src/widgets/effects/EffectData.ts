/** Pure: the content build draws the effects under these keys. */

/** Played by `MeanEffect`, from their top-left corner. */
const strips = {
  /** The sheen of a button that wants a tap. */
  CHONGZHI: "chongzhi",
  /** Lights that chase round a selected slot, from 20 pixels up and left of it. */
  SELECTED_MC_1: "selected_1",
  UI_SVIP: "ui_svip",
  /** A thread of lightning, for `WiredEffect`. */
  UI_LINE: "ui_line",
};

/** Played by `MovieEffect`, round their middle. */
const sheets = {
  LEVEL_UP_MC: "level_up",
  /** A large burst behind a title. */
  baodian_da: "baodian_da",
  /** A small burst where something has just changed. */
  JS_BAODIAN_XIAO: "js_baodian_xiao",
  /** Turning rays behind a title. Loops. */
  js_guang: "js_guang",
  /** Rising motes. Loops. */
  ty_lizi: "ty_lizi",
  /** A ring of light behind a round button. Loops. */
  TONGYONG: "tongyong",
  /** A golden glow behind a button or card. Loops. */
  CK_JINKA: "ck_jinka",
  /** The wheel behind a figure that gains a star. */
  UI_FALUN: "ui_falun",
  /** The flash on the star just lit. */
  SHENGXING2_MC: "shengxing2",
  /** Power gathering and bursting. */
  QIANGHUA: "qianghua",
  /** A widening ring. */
  APERTURE_MC: "aperture",
  /** Lights round a goods cell that waits to be claimed. Loops. */
  ui_lingqutishi: "ui_lingqutishi",
  /** Lights round the icon of a great prize. Loops. */
  ITEM_SAOGUANG: "item_saoguang",
  /** The light at the head of a bar. Loops. */
  guangdian: "guangdian",
  /** A rocket that bursts in the sky. Loops. */
  UI_YANHUA: "ui_yanhua",
  /** An arrow that nudges to the left. Loops. */
  task_complete: "task_complete",
  /** The same for turning pages. */
  UI_ARROW: "ui_arrow",
  /** The body and the surface of a liquid gauge, 128 pixels across. They loop. */
  SHENGXIAN: "shengxian",
  SHUIMIAN: "shuimian",
};

const lookups = {
  /** The frames of each strip, read from the content at start-up. */
  UI_EFFECT: {} as Record<string, number>,

  /** The strip of an animated head picture (which has a sex), head frame or chat frame. */
  getEffectFeature(masterType: number, sonType: number, sex?: number): string {
    return ["feature", masterType, sonType, ...(sex ? [sex] : [])].join("_");
  },

  /** The strip of an animated title. */
  getEffectAppell(titleId: number): string {
    return `appell_${titleId}`;
  },
};

type SharedNames = typeof strips & typeof sheets & typeof lookups;

/**
 * A feature adds its own names by declaration merging, and their keys in its `register`:
 *
 *     declare module "@/widgets/effects/EffectData" { interface EffectNames { PVP_VS: string } }
 *     addEffectNames({ PVP_VS: "pvp_vs" });
 */
export interface EffectNames extends SharedNames {}

/** The keys under which effects are loaded. */
export const EffectData = { ...strips, ...sheets, ...lookups } as EffectNames;

/** Answers the names as given, so a pure module can both add them and hand them to its content. */
export function addEffectNames<const Names extends object>(names: Names): Names {
  const taken = Object.entries(names).find(
    ([name, key]) => name in EffectData && Reflect.get(EffectData, name) !== key,
  );
  if (taken) throw new Error(`The effect name ${taken[0]} is taken`);
  Object.assign(EffectData, names);
  return names;
}
