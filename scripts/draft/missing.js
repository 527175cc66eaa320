throw new Error("A file that this screen needs is not there yet: see npm run check");
