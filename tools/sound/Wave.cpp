#include "tools/sound/Wave.h"

#include "engine/fields/Error.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <vorbis/vorbisenc.h>

void Wave::scale(float factor) {
    for (auto* channel : {&left, &right})
        for (float& sample : *channel) sample *= factor;
}

float Wave::peak() const {
    float peak = 0;
    for (auto* channel : {&left, &right})
        for (float sample : *channel) peak = std::max(peak, std::fabs(sample));
    return peak;
}

namespace {

/// The state of libvorbis, which wants to be cleared piece by piece.
struct Encoder {
    vorbis_info info;
    vorbis_comment comment;
    vorbis_dsp_state state;
    vorbis_block block;
    ogg_stream_state stream;
    std::ofstream& file;

    Encoder(std::ofstream& file, float quality)
        : file(file) {
        vorbis_info_init(&info);
        if (vorbis_encode_init_vbr(&info, 2, Wave::rate, quality)) throw engine::Error("Vorbis can't be encoded");
        vorbis_comment_init(&comment);
        vorbis_analysis_init(&state, &info);
        vorbis_block_init(&state, &block);
        ogg_stream_init(&stream, 1);

        ogg_packet headers[3];
        vorbis_analysis_headerout(&state, &comment, &headers[0], &headers[1], &headers[2]);
        for (ogg_packet& header : headers) ogg_stream_packetin(&stream, &header);
        writePages(ogg_stream_flush);
    }
    ~Encoder() {
        ogg_stream_clear(&stream);
        vorbis_block_clear(&block);
        vorbis_dsp_clear(&state);
        vorbis_comment_clear(&comment);
        vorbis_info_clear(&info);
    }

    void writePages(int (*next)(ogg_stream_state*, ogg_page*)) {
        ogg_page page;
        while (next(&stream, &page)) {
            file.write(reinterpret_cast<char*>(page.header), page.header_len);
            file.write(reinterpret_cast<char*>(page.body), page.body_len);
        }
    }

    /// No samples end the file.
    void write(const float* left, const float* right, int count) {
        if (count) {
            float** buffer = vorbis_analysis_buffer(&state, count);
            std::copy_n(left, count, buffer[0]);
            std::copy_n(right, count, buffer[1]);
        }
        vorbis_analysis_wrote(&state, count);
        while (vorbis_analysis_blockout(&state, &block) == 1) {
            vorbis_analysis(&block, nullptr);
            vorbis_bitrate_addblock(&block);
            ogg_packet packet;
            while (vorbis_bitrate_flushpacket(&state, &packet)) ogg_stream_packetin(&stream, &packet);
            writePages(ogg_stream_pageout);
        }
    }
};

} // namespace

void Wave::save(const std::filesystem::path& path) const {
    constexpr float quality = 0.2f; // about 90 kbit/s, where soft music has no audible loss
    constexpr size_t piece = 4096;
    std::ofstream file(path, std::ios::binary);
    Encoder encoder(file, quality);
    for (size_t at = 0; at < size(); at += piece)
        encoder.write(&left[at], &right[at], int(std::min(piece, size() - at)));
    encoder.write(nullptr, nullptr, 0);
    encoder.writePages(ogg_stream_flush);
    if (!file) throw engine::Error("can't write " + path.string());
}
