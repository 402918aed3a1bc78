import { DEFAULT_ARMATURE, SKELETON_FILES } from "@/engine/skeleton/format";
import { PathConst } from "./resources/PathConst";

/** Settings of the framework itself. What designers tune lives in `StaticData` and the tables. */
export class GConfig {
  static $DEBUG = false;
  /** Set on devices that are short of memory, which go without colour tweens. */
  static LOW_MEM = false;

  /** Lines below this `LogLevel` are dropped. */
  static LOG_LEVEL = 0;
  static WARN_CALL?: (line: string) => void;
  static ERROR_CALL?: (line: string) => void;
  /** In debug mode, a bus listener that runs for this many milliseconds is named in the log. */
  static EXEC_TIME_WARN = 50;

  static $TILE_SIZE = 256;
  /** How many tiles cover the stage, with a margin; kept up to date by the stage manager. */
  static $TILE_ROW = 0;
  static $TILE_COL = 0;
  /** The camera's offset from the centre of the stage. */
  static CAMERA_OFF_X = 0;
  static CAMERA_OFF_Y = 0;
  /** How far a finger must be dragged before the joystick appears. */
  static GAMEPAD_START_DIS = 20;
  /** While false, the chapter map stays empty and the player stands there, unless a boss is called. */
  static HANGUP_RUN = true;
  /** While false, the second wave of features is fetched at once, and not after the first blow. */
  static FIGHT_FIRST = true;
  /** While false, no story is told and a new player goes without the opening scene. */
  static TELL_STORIES = true;
  /** While false, no guide starts. */
  static SHOW_GUIDES = true;
  /** While false, neither the offline income nor a new chapter announces itself with a pop-up. */
  static AUTO_POPUPS = true;

  /** Milliseconds per frame of avatars on the map, of bosses, and of figures on screens. */
  static PLAY_AVATAR_INTERVAL = 75;
  static NPC_AVATAR_INTERVAL = 90;
  static PLAY_FIGURE_INTERVAL = 110;
  /** How many after-images trail a dashing figure. */
  static GHOST_NUM = 6;

  /** How far above the caster's feet a skill sets off, and how far above the middle of its target it lands. */
  static ROLE_CAST_OFF_Y = 52;
  static NPC_BRUISE_OFF_Y = 0;
  /** How far above that point the caster's own effects are drawn. */
  static ROLE_BRUISE_OFF_Y = 0;
  /** The pixels that a projectile flies in one step, unless its sheet says otherwise, and the milliseconds of a step. */
  static SHOOT_SPEED = 10;
  static FRAME_TIME = 16;

  /** The number of frames in each UI effect's strip. */
  static UI_EFFECT_DICT: Readonly<Record<string, number>> = {};
  static UI_EFFECT_FRAME = 8;
  /** Caches do not clean up before the frame clock reaches this time. */
  static cacheLastTime = 0;

  /** How many files the loader fetches at once, and whether and when it gives up on one. */
  static LOADER_MAX = 8;
  static LOADER_TIMEOUT = true;
  static LOADER_TIMEOUT_TIME = 30_000;
  /** The version sent with a file that the manifest has no hash for. */
  static VER = "";

  static readonly BONES_DATA_FILE = SKELETON_FILES.skeleton;
  static readonly BONES_TEXTURE_FILE = SKELETON_FILES.image;
  static readonly BONES_TEXTURE_DATA_FILE = SKELETON_FILES.atlas;
  static readonly BONES_AVATAR = DEFAULT_ARMATURE;

  static PATH_MAP: string = PathConst.PATH_MAP;
  static PATH_BUILD: string = PathConst.PATH_BUILD;
  static PATH_AVATAR: string = PathConst.PATH_AVATAR;
  static PATH_FIGURE: string = PathConst.PATH_FIGURE;
  static PATH_BONES: string = PathConst.PATH_BONES;
  static PATH_BONES_MAP: string = PathConst.PATH_BONES_MAP;
  static PATH_EFFECT: string = PathConst.PATH_EFFECT;
  static PATH_DAMAGE: string = PathConst.PATH_DAMAGE;
  static PATH_ICON: string = PathConst.PATH_ICON;
  static PATH_DROP: string = PathConst.PATH_DROP;
  static PATH_SKINS: string = PathConst.PATH_SKINS;
  static PATH_UIEFFECT: string = PathConst.PATH_UIEFFECT;
  static PATH_SKINS_UI = PathConst.PATH_SKINS + PathConst.PATH_SKINS_UI;

  /** Puts every folder under the resource root. */
  static setResRoot(root: string): void {
    Object.assign(GConfig, Object.fromEntries(Object.entries(PathConst).map(([key, folder]) => [key, root + folder])));
    GConfig.PATH_SKINS_UI = GConfig.PATH_SKINS + PathConst.PATH_SKINS_UI;
  }
}
