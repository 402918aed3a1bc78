/** One way to more power. */
export interface UpCapRow {
  /** With an `optype` of exactly 0, two keys and a comma: for before the first charge, and for after it. */
  icon: string;
  /** How strongly it is recommended. */
  star: number;
  desc?: string;
  /** The switch that must be open, and the type of activity that must be running. */
  optype?: number;
  funnytype?: number;
  jumpid?: number;
  /** A second page of the same way, which a defeat points to when only that has something to raise. */
  jumpid2?: number;
}

export interface UpCapGroup {
  title: string;
  list: readonly UpCapRow[];
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    UPCAP_CONFIGDATA: readonly UpCapGroup[];
  }
}
