#include "tools/sound/Wave.h"

#include "engine/fields/Error.h"
#include "tools/sound/Filter.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <vorbis/vorbisenc.h>

void Wave::lengthen(size_t size) {
    left.resize(std::max(left.size(), size));
    right.resize(left.size());
}

void Wave::soften() {
    for (auto* channel : {&left, &right}) {
        Filter filter = Filter::lowPass(5000);
        for (float& sample : *channel) sample = filter.next(sample);
    }
}

void Wave::loop(double seconds) {
    loops_ = true;
    for (auto* channel : {&left, &right}) {
        std::vector<float> round(size_t(seconds * rate));
        for (size_t i = 0; i < channel->size(); i++) round[i % round.size()] += (*channel)[i];
        *channel = std::move(round);
    }
}

Wave Wave::roundFrom(size_t beforeEnd, size_t afterEnd) const {
    Wave round(0);
    round.lengthen(beforeEnd + size() + afterEnd);
    for (size_t i = 0; i < round.size(); i++) {
        const size_t from = (size() - beforeEnd % size() + i) % size();
        round.left[i] = left[from], round.right[i] = right[from];
    }
    return round;
}

void Wave::trim() {
    float silence = peak() / 100; // -40 dB
    size_t end = size();
    while (end > 0 && std::max(std::fabs(left[end - 1]), std::fabs(right[end - 1])) < silence) end--;
    left.resize(end);
    right.resize(end);
}

float Wave::peak() const {
    float peak = 0;
    for (auto* channel : {&left, &right})
        for (float sample : *channel) peak = std::max(peak, std::fabs(sample));
    return peak;
}

double Wave::loudness(double seconds) const {
    std::vector<double> power(size() + 1); ///< summed up to each sample
    for (auto* channel : {&left, &right}) {
        Filter ear = Filter::highShelf(1500, 4), bass = Filter::highPass(38);
        double sum = 0;
        for (size_t i = 0; i < size(); i++) {
            double heard = double(bass.next(ear.next((*channel)[i])));
            power[i + 1] += sum += heard * heard;
        }
    }
    size_t stretch = std::min(size(), size_t(seconds * rate));
    double loudest = 0;
    for (size_t i = 0; i + stretch <= size(); i++) loudest = std::max(loudest, power[i + stretch] - power[i]);
    return 10 * std::log10(loudest / (seconds * rate) + 1e-12) - 0.69;
}

void Wave::setLoudness(double wanted, double seconds) {
    constexpr float highest = 0.89f; // -1 dB: what is encoded may come out a little higher
    float factor = std::min(float(std::pow(10, (wanted - loudness(seconds)) / 20)), highest / peak());
    for (auto* channel : {&left, &right})
        for (float& sample : *channel) sample *= factor;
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
    int64_t lead, length; ///< samples that only the encoder hears, and how many the file holds
    int64_t begin = -1;   ///< where the file begins among those that were written, once it has
    bool isComplete = false;

    Encoder(std::ofstream& file, float quality, size_t lead, size_t length)
        : file(file)
        , lead(int64_t(lead))
        , length(int64_t(length)) {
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
            while (!isComplete && vorbis_bitrate_flushpacket(&state, &packet)) {
                // Players hear a file from the end of its first packet. That is where the packet ends, so a loop
                // begins up to a packet early. To skip samples within one they'd have to know that before its page.
                constexpr int64_t longestPacket = 1024;
                if (packet.granulepos <= lead - longestPacket) continue;
                if (begin < 0) begin = packet.granulepos;
                packet.granulepos = std::min(packet.granulepos - begin, length);
                packet.e_o_s = isComplete = packet.granulepos == length;
                ogg_stream_packetin(&stream, &packet);
            }
            writePages(ogg_stream_pageout);
        }
    }
};

} // namespace

void Wave::save(const std::filesystem::path& path) const {
    constexpr float quality = 0.2f; // about 90 kbit/s, where soft music has no audible loss
    constexpr size_t piece = 4096;
    // Where a loop begins and ends the encoder must hear no edge, which would tick at each round.
    const size_t lead = loops_ ? 2048 : 0;
    const Wave all = loops_ ? roundFrom(lead, 2 * piece) : *this;
    std::ofstream file(path, std::ios::binary);
    Encoder encoder(file, quality, lead, size());
    for (size_t at = 0; at < all.size(); at += piece)
        encoder.write(&all.left[at], &all.right[at], int(std::min(piece, all.size() - at)));
    encoder.write(nullptr, nullptr, 0);
    encoder.writePages(ogg_stream_flush);
    if (!file.flush()) throw engine::Error("can't write " + path.string());
}
