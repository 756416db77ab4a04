#!/bin/sh
# Compiles through ccache. That takes two headers for the same when they differ in remarks and spaces alone. A precompiled
# one holds their sizes and would be refused, so for these it compares the headers themselves.
case "$*" in *c++-header*) export CCACHE_DEPEND=1 ;; esac
exec ccache "$@"
