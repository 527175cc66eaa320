// On phones the layout reports the size of each view.
export {};
