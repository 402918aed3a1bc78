/** The parameters of the actions that take any. */
interface ExtraActionParams {
  data?: string;
  scene?: number;
  content?: string;
  orderId?: string;
  /** A price in fen. */
  total_fee?: number;
  /** What a shared link carries. */
  query?: Record<string, string>;
}

/** Something that a host can do beyond the SDK's fixed operations. */
export interface ExtraAction {
  /** Whether this host has the action; it has unless this says otherwise. */
  offered?(): boolean;
  /** What `searchExtraAction` reports; 0 when absent. */
  status?(): number;
  /** Answers whether it succeeded. An exception counts as a failure. */
  run(params: ExtraActionParams): boolean | Promise<boolean>;
}

export type ExtraActions = Readonly<Record<string, ExtraAction>>;

/** The default export of a file under `actions/`, by action name; being there is all the registration it needs. */
export function defineExtraActions(actions: ExtraActions): ExtraActions {
  return actions;
}
