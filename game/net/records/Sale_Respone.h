#pragma once

#include "engine/fields/Fields.h"

namespace WAS::Object {

/// A sale in the shop, in percent off.
struct Sale_Respone {
    std::string start_date, end_date;
    int ruby_sale_per = 0, package_sale_per = 0, package_sale_id = 0;

    FIELDS(Sale_Respone, start_date, end_date, ruby_sale_per, package_sale_per, package_sale_id)
};

} // namespace WAS::Object
