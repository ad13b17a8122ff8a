// Functions that are missing on the oldest supported phones: iOS 16.4, and version 111 of Android's web view.

AbortSignal.any ??= (signals: AbortSignal[]) => {
  const ending = new AbortController();
  for (const signal of signals) {
    if (signal.aborted) ending.abort(signal.reason);
    signal.addEventListener('abort', () => ending.abort(signal.reason), { once: true, signal: ending.signal });
  }
  return ending.signal;
};

URL.canParse ??= (address: string | URL, base?: string | URL) => {
  try {
    return Boolean(new URL(address, base));
  } catch {
    return false;
  }
};

Element.prototype.checkVisibility ??= function (this: Element) {
  return this.getClientRects().length > 0 && getComputedStyle(this).visibility === 'visible';
};
