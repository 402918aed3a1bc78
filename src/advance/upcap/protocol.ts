/** The go-to link to the list of ways to grow stronger. */
export const UPCAP_JUMP = 234;
