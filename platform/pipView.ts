interface PiPView {
  start: () => void;
  stop: () => void;
}

let view: PiPView | undefined;

/** On an iPhone it is one video that leaves the app: the one offered last. */
export const getPiPView = (): PiPView | undefined => view;

/** Gives back how to take it away. */
export function offerPiPView(offered: PiPView): () => void {
  view = offered;
  return () => {
    if (view === offered) view = undefined;
  };
}
