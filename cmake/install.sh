# Installs packages of Debian; run by root: sh cmake/install.sh PACKAGE...
export PATH="/usr/sbin:/sbin:$PATH" # su leaves root with the user's

# A fresh machine may be updating itself. apt waits for the packages when told to, but never for their lists.
while true; do
    said=$(LC_ALL=C apt-get update -q 2>&1)
    echo "$said"
    case $said in *"Could not get lock"*) sleep 5 ;; *) break ;; esac
done
export DEBIAN_FRONTEND=noninteractive
exec apt-get install -y -q --no-install-recommends -o DPkg::Lock::Timeout=300 "$@"
