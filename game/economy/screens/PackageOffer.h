#pragma once

class ConnectPackageButton;

/// Shows the button while that row of the shop is an offer that the player can still buy.
void offerPackage(ConnectPackageButton& button, int shopId);
