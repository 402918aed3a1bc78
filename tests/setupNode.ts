// The renderer reads the user agent while it loads, and Node has a `navigator` only from version 21 on.
if (!("navigator" in globalThis)) Object.assign(globalThis, { navigator: { userAgent: "" } });
