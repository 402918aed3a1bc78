/** The launch parameters that the client reads by name. */
export const UrlParamKey = {
  ZONE_KEY: "zoneKey",
  SN_KEY: "snKey",
  RE_OPENID: "reOpenId",
  TS_KEY: "tsKey",
  /** Which `HostKind` the client runs in. */
  HOST: "host",
  DEBUG: "debug",
} as const;
