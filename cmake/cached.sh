#!/bin/sh
# Compiles through the compiler cache: cached.sh PROJECT CACHE COMPILER ARGUMENTS...
# The same header never precompiles to the same bytes twice, so by those the cache would know no file of another
# checkout again. It goes by a sum of what a header was made of, which lies beside it.
export CCACHE_BASEDIR="$1" CCACHE_NOHASHDIR=1 CCACHE_DEPEND=1 CCACHE_INODECACHE=1 CCACHE_PCH_EXTSUM=1
export CCACHE_SLOPPINESS=pch_defines,time_macros
shift
"$@" || exit
case "$*" in *"-x c++-header "*) ;; *) exit 0 ;; esac
for argument; do
  case "$argument" in *.[gp]ch) made=$argument ;; esac
done
sed 's/^[^ ]*: //; s/\\$//' "$made.d" | xargs cat | cksum >"$made.sum"
