/*
 * Draws lines that remove themselves, and writes log lines for chosen categories. Log and IsAbout
 * must agree on the "[tag] " beginning.
 */
#include "game/framework/developer/Debug.h"

#include "engine/device/Log.h"
#include "engine/render/MeshRenderer.h"
#include "engine/shape/Solid.h"

#include <algorithm>

namespace {

class DebugLine : public Component {
public:
    FIELDS(DebugLine)
    float duration = 0;

private:
    void onFrame() override {
        // Runs on game time. A duration of 0 ends at the line's first frame.
        if ((duration -= clocks().gameDelta()) <= 0) object().destroy();
    }
};
COMPONENT(DebugLine)

/// One unit along z.
std::shared_ptr<const Mesh> lineMesh() {
    const Solid box = roundedBox({0.05f, 0.05f, 1}, 0, 0);
    MeshData data;
    // Moves the box to run from z 0 to 1, so that it starts at the object's place and scaling
    // lengthens it only forwards.
    for (Vec3 point : box.points) data.vertices.emplace_back(point + Vec3{0, 0, 0.5f});
    data.indices.assign(box.triangles.begin(), box.triangles.end());
    return std::make_shared<Mesh>(data);
}

} // namespace

void Debug::DrawLine(Vec3 start, Vec3 end, Color color, float duration) {
    // Equal points give no direction to look in.
    if (start == end) return;
    static const auto mesh = lineMesh();
    Object& line = Object::make("line");
    line.add<DebugLine>().duration = duration;
    line.transform().setPose(start, Quat::look(end - start));
    // Only z is scaled, so a line of any length stays 0.05 thick and all can share one mesh.
    line.transform().setLocalScale({1, 1, distance(start, end)});
    auto& renderer = line.add<MeshRenderer>();
    Material material(color);
    material.glow = 1;
    renderer.setMesh(mesh);
    renderer.setMaterial(material);
}

void DebugExtend::Debug::Log(const std::string& tag, const std::string& message) {
    if (_logEnable && contains(_categories, tag)) log(Level::Info, "[" + tag + "] " + message);
}

bool DebugExtend::Debug::IsAbout(std::string_view line) {
    // The closing bracket belongs to the test: the tag "Net" must not match "[Network] ".
    return std::ranges::any_of(_categories, [&](auto& tag) { return line.starts_with("[" + tag + "] "); });
}
