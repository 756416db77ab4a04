#pragma once

/// What a page of the main menu does: `In` is the one that leaves, `Out` the one that arrives.
enum class E_InOutState { None, In, Out };
