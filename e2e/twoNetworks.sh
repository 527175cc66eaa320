#!/bin/sh
# Starts the browser in a network of its own: twoNetworks.ts makes it.
exec ip netns exec "$OWN_NETWORK" "$CHROMIUM" "$@"
