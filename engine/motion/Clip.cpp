/*
 * Reads clips from XML, tells the pose of a part at a moment and calls the events that a stretch
 * of time passes. `ClipReader` gathers keys part by part and then closes each curve, so `valueAt`
 * can search it without knowing about loops. Times for `Part::at` should come from `wrapped`,
 * while `callEvents` wants the running time that counts on through the rounds.
 */
#include "engine/motion/Clip.h"

#include "engine/content/Content.h"
#include "engine/content/XmlFile.h"
#include "engine/object/Object.h"

namespace engine {

static Vec3 valueAt(const Clip::Curve& keys, float time, Vec3 rest) {
    if (keys.empty()) return rest;
    size_t next = 1;
    while (next < keys.size() && keys[next].at <= time) next++;
    // The last key at or before `time`; `close` has seen to one at 0 or earlier. After the last
    // key its value holds.
    const Clip::Key& from = keys[next - 1];
    if (next == keys.size()) return from.value;
    const Clip::Key& to = keys[next];
    // The key ahead gives the ease. `time` is below `to.at` and not below `from.at`, so the
    // divisor is above 0; between keys at 0 and 2, time 0.5 is a share of 0.25.
    return from.value + (to.value - from.value) * eased(to.ease, (time - from.at) / (to.at - from.at));
}

Clip::Pose Clip::Part::at(float time) const {
    Pose rest;
    return {valueAt(turn, time, rest.turn), valueAt(move, time, rest.move), valueAt(scale, time, rest.scale),
            valueAt(alpha, time, {rest.alpha, 0, 0}).x};
}

Clip::Pose lerp(const Clip::Pose& a, const Clip::Pose& b, float t) {
    // Turns blend as plain numbers, not the short way: halfway from 350 to 10 is 180.
    return {lerp(a.turn, b.turn, t), lerp(a.move, b.move, t), lerp(a.scale, b.scale, t), lerp(a.alpha, b.alpha, t)};
}

float Clip::wrapped(double time) const {
    if (seconds <= 0) return 0;
    // In a loop of 2 seconds, 5 gives 1 and -0.5 gives 1.5. Reckoned in double, as a long running
    // time would be coarse in float.
    return float(loops ? time - std::floor(time / seconds) * seconds : clamp(time, 0.0, double(seconds)));
}

const Clip::Part* Clip::find(Name part) const {
    for (const Part& known : parts)
        if (known.name == part) return &known;
    return nullptr;
}

// Only the first component that has the operation gets the call.
static void callEvent(const Object& player, const std::string& call) {
    for (Component* component : player.components())
        if (component->type().findOperation(operationName(call)))
            return guarded(*component, "clip event", [&] { makeBinding(*component, call, {}).call(nullptr); });
}

void Clip::callEvents(const Object& player, double from, double to) const {
    if (events.empty()) return;
    bool again = loops && seconds > 0;
    // An event's moment is reckoned the same way in every call, so that each of them comes exactly once.
    double round = again ? std::floor(from / seconds) : 0;
    // From 1.9 to 4.6 in a loop of 2 seconds, an event at 0.5 comes at 2.5 and 4.5. A moment equal
    // to `to` is left for the next call.
    do {
        for (const Event& event : events)
            if (double moment = round * seconds + event.at; moment >= from && moment < to)
                callEvent(player, event.call);
    } while (again && ++round * seconds < to);
}

// Reading

namespace {

class ClipReader {
public:
    explicit ClipReader(const XmlFile& file)
        : file_(file) {}

    std::shared_ptr<const Clip> read() {
        for (const pugi::xml_node& node : file_.root().children()) {
            if (node.name() == std::string_view("pose"))
                readPose(node);
            else if (node.name() == std::string_view("event"))
                clip_->events.push_back({time(node), node.attribute("call").value()});
            else
                file_.fail(node, "", "a clip holds poses and events");
        }
        // Read after the children, since the length falls back on the latest pose or event.
        // `loops` must be known before `close` runs.
        clip_->seconds = file_.value(file_.root(), "seconds", last_);
        clip_->loops = file_.value(file_.root(), "loops", false);
        if (last_ > clip_->seconds) file_.fail(file_.root(), "seconds", "the clip ends before its last pose");
        for (Clip::Part& part : clip_->parts)
            for (Clip::Curve* curve : {&part.turn, &part.move, &part.scale, &part.alpha})
                close(*curve, curve == &part.scale || curve == &part.alpha ? Vec3{1, 1, 1} : Vec3{});
        return clip_;
    }

private:
    float time(const pugi::xml_node& node) {
        if (!node.attribute("at")) file_.fail(node, "at", "is missing");
        float at = file_.value<float>(node, "at");
        last_ = std::max(last_, at);
        return at;
    }

    void readPose(const pugi::xml_node& node) {
        float at = time(node);
        Ease ease = file_.value(node, "ease", Ease::InOutSine);
        for (const pugi::xml_attribute& attribute : node.attributes()) {
            const char* name = attribute.name();
            if (name == std::string_view("at") || name == std::string_view("ease")) continue;
            Clip::Curve& curve = curveOf(node, name);
            // Each curve is checked by itself, so poses of different parts may be mixed in time.
            if (!curve.empty() && curve.back().at >= at) file_.fail(node, "at", "poses stand in order of time");
            curve.push_back({at, file_.value<Vec3>(node, name), ease});
        }
    }

    /// "head" is how the head turns, "head.move" how it moves.
    Clip::Curve& curveOf(const pugi::xml_node& node, std::string_view text) {
        size_t dot = text.find('.');
        Name name = text.substr(0, dot);
        auto part = std::find_if(clip_->parts.begin(), clip_->parts.end(), [&](auto& p) { return p.name == name; });
        // A part arises where it is first named.
        if (part == clip_->parts.end()) part = clip_->parts.insert(part, Clip::Part{name});
        if (dot == std::string_view::npos) return part->turn;
        std::string_view what = text.substr(dot + 1);
        if (what == "move") return part->move;
        if (what == "scale") return part->scale;
        if (what == "alpha") return part->alpha;
        file_.fail(node, text, "a part has 'move', 'scale' and 'alpha'");
    }

    /// Lets a curve begin at rest, or in a loop lead from its last key to its first.
    void close(Clip::Curve& curve, Vec3 rest) {
        if (curve.empty()) return;
        // Both are copied before the curve grows. In a loop of 4 seconds with keys at 1 and 3, the
        // last is repeated at -1 and the first at 5, so time 0 lies halfway from last to first.
        Clip::Key before{0, rest, {}}, after = curve.front();
        if (clip_->loops) before = {curve.back().at - clip_->seconds, curve.back().value, {}};
        after.at += clip_->seconds;
        if (curve.front().at > 0) curve.insert(curve.begin(), before);
        if (clip_->loops) curve.push_back(after);
    }

    const XmlFile& file_;
    std::shared_ptr<Clip> clip_ = std::make_shared<Clip>();
    float last_ = 0;
};

} // namespace

// Null when no such file is found.
std::shared_ptr<const Clip> Clip::load(const std::string& path) {
    auto found = content().findBelow("clips", path + ".xml");
    auto file = found ? XmlFile::open(*found) : nullptr;
    return file ? ClipReader(*file).read() : nullptr;
}

} // namespace engine
