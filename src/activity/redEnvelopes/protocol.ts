import { push } from "@/core/net/messages";

/** The money is in fen. */
export interface RedEnvelopesInfo {
  /** What an opened envelope held, by its day. */
  [amount: `m_${number}`]: number | undefined;
  /** The opened envelopes: bit `day - 1`. */
  sb?: number;
  /** The money may be cashed out, and has been. */
  xjhbm?: number;
  xjhbc?: number;
  /** The cash-out of a tier of the direct cash-out activity has been asked for. */
  [cashOut: `el_${number}`]: number | undefined;
}

/** The arguments of `PlayerRequest.redEnvelope`. */
export const EnvelopeOp = { Open: 1, CashOut: 2 } as const;
export const CashOut = { Envelopes: 3, Tier: 4 } as const;

export const RedEnvelopesPush = { record: push<RedEnvelopesInfo>(1041) };
