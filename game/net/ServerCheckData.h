#pragma once

#include "engine/fields/Fields.h"

#include <memory>

namespace engine {
class Texture;
}

namespace DataObject {

/// A time at which the servers are being worked on. The file that tells of it has the form of the lobby's banners, so
/// most of a notice is only carried along.
struct ServerCheckData {
    int seq = 0, type = 0;
    std::string title;
    int os = 0; ///< 2 does not concern this client
    int exposure = 0, rolling = 0, rolling_sequence = 0, rolling_term = 0, click_move = 0;
    int button_type = 0; ///< 3 for a button that leads to the address
    std::string button_url;
    std::string start_time, end_time; ///< without a zone in that of the device
    std::string kr_img_url, us_img_url, cn_img_url, tw_img_url, jp_img_url;
    std::string kr_msg, us_msg, cn_msg, tw_msg, jp_msg;
    int banner_location = 0, banner_exposure_order = 0, trigger_type = 0, trigger_var = 0;
    std::string kr_icon_url;
    std::shared_ptr<const engine::Texture> bannerImg, iconImg; ///< not in the file

    FIELDS(ServerCheckData, seq, type, title, os, exposure, rolling, rolling_sequence, rolling_term, click_move,
           button_type, button_url, start_time, end_time, kr_img_url, us_img_url, cn_img_url, tw_img_url, jp_img_url,
           kr_msg, us_msg, cn_msg, tw_msg, jp_msg, banner_location, banner_exposure_order, trigger_type, trigger_var,
           kr_icon_url)

    /// Begins with the start and ends before the end.
    bool IsInForce(double now) const;
    double RemainTime(double now) const;
};

} // namespace DataObject
