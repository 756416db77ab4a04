#pragma once

/// Turns into mails what an older save holds and the game has no use for any more. The save changes only when the
/// server has the mail, so what fails is done at the next start.
void _HardCodingToPatch();
