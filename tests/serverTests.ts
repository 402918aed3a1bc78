/** These start the whole server, and keep nothing but its code between tests. */
export const SERVER_TESTS = /\/(sandbox\/server|tools\/protocol)\/|\/tests\/soak\/badRequests\./;
