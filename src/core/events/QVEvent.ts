/** The framework's own events. */
export const QVEvent = {
  GAME_START: "QV_GAME_START",
  /** Once a second. */
  HEARTBEAT: "QV_HEARTBEAT",
  /** Announced by an animation on itself, not on the bus. */
  COMPLETE: "complete",
  FRAME_EVENT: "frameEvent",
  /** Shortly after the stage has changed its size. */
  RESIZE: "QV_RESIZE",
  /** The server's clock has passed a full hour, noon or midnight, and midnight. */
  UPDATE_HOUR1: "QV_UPDATE_HOUR1",
  UPDATE_HOUR12: "QV_UPDATE_HOUR12",
  UPDATE_HOUR24: "QV_UPDATE_HOUR24",
  SCENE_SWITCH: "QV_SCENE_SWITCH",
  /** The page is in view again. */
  ACTIVATE: "QV_ACTIVATE",
  GAME_RECONNECTION: "GAME_RECONNECTION",
  SOCKET_ERROR: "SOCKET_ERROR",
} as const;

export interface FrameworkEvents {
  [QVEvent.GAME_START]: [];
  [QVEvent.HEARTBEAT]: [];
  [QVEvent.RESIZE]: [];
  [QVEvent.UPDATE_HOUR1]: [];
  [QVEvent.UPDATE_HOUR12]: [];
  [QVEvent.UPDATE_HOUR24]: [];
  [QVEvent.SCENE_SWITCH]: [mapId: number, mapType: number, sceneNumber: number];
  [QVEvent.ACTIVATE]: [];
  [QVEvent.GAME_RECONNECTION]: [];
  [QVEvent.SOCKET_ERROR]: [closeCode: number];
}
