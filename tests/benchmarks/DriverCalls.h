#pragma once

/// What the graphics driver was given to do.
struct DriverCalls {
    double draws, triangles, kilobytes;
};

/// Since this was asked last. All calls of this program go through here on their way to the driver.
DriverCalls takeDriverCalls();
