export type LaunchParams = Record<string, string>;

export interface SdkLoginAnswer {
  data?: LaunchParams;
}

interface SdkRequestAnswer {
  /** 0 is success. */
  code: number;
  data?: unknown;
}

export interface ExtraActionAnswer {
  /** 0 is success. */
  retCode: number;
}

/** How the player came into a mini game. */
export interface MiniLaunchOptions {
  query?: LaunchParams;
  /** The host's number for the way in. */
  scene?: number;
}

/** What the native shell or mini-game host provides before the client starts. Callbacks run on their receiver. */
export interface PlatformSdk {
  readonly RES_TIMESTAMP: string;
  /** An empty answer stops the login. */
  loginGame(callback: (answer?: SdkLoginAnswer) => void, receiver?: unknown): void;
  getAllURLParam(): LaunchParams;
  /** Empty when the parameter is absent. */
  getUrlParam(key: string): string;
  getSysPlatform(): string;
  getWebVer(): string;
  /** The resource root, ending in "/". */
  getResPath(): string;
  /** Answers with the room that the host's own menu button needs at the top. */
  getMenuButtonOffY(stageHeight: number, callback: (offset?: number) => void): void;
  gameReport(type: string, data: object, callback?: () => void, receiver?: unknown): void;
  msgSecCheck(text: string, callback: (passed: boolean) => void): void;
  isOpenCharge(callback: (open: boolean) => void, receiver?: unknown): void;
  request(
    options: { url: string; requestType: "POST" },
    callback: (answer: SdkRequestAnswer) => void,
    receiver?: unknown,
  ): void;
  /** Nothing when the host lacks the action. */
  searchExtraAction(action: string): { status: number } | undefined;
  gameExtraAction(
    action: string,
    params?: object,
    callback?: (answer: ExtraActionAnswer) => void,
    receiver?: unknown,
  ): void;
  getMiniLaunchOpt(): MiniLaunchOptions | undefined;
  /** Tells whenever a mini-game host brings the running game to the front again. */
  onShow?(callback: (options: MiniLaunchOptions) => void): void;
  gameLogout(): void;
  openUrl(url: string): void;
}

declare global {
  /** The client's only global. */
  var vyrPlatSdk: PlatformSdk;
}
