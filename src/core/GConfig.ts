/** Settings of the framework itself. What designers tune lives in `StaticData` and the tables. */
export class GConfig {
  static $DEBUG = false;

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

  /** The number of frames in each UI effect's strip. */
  static UI_EFFECT_DICT: Readonly<Record<string, number>> = {};
  /** Caches do not clean up before the frame clock reaches this time. */
  static cacheLastTime = 0;
}
