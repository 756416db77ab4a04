#pragma once

#include "engine/math/Color.h"
#include "engine/math/Mat4.h"
#include "engine/render/GpuHandle.h"
#include "engine/render/MeshData.h"

#include <utility>
#include <vector>

namespace engine {

class Mesh;

/// What the graphics chip is told about one drawn mesh, as shaders read it.
struct MeshInstance {
    Vec4 rows[3]; ///< of its matrix
    Color color;
    float glow = 0;
    float unused[3] = {};
    bool operator==(const MeshInstance&) const = default;
};

/// Where an instance lies.
struct MeshSeat {
    uint32_t page, number, firstVertex;
    bool operator==(const MeshSeat&) const = default;
};

/// Seats in one edition of the pages.
struct MeshSeats {
    std::vector<MeshSeat> all;
    unsigned edition = 0;

    /// The seats that are still good: those of earlier editions are gone.
    std::vector<MeshSeat>& now();
};

/// The vertices of many instances side by side, each with the number of its own, so that one call draws them all.
class MeshPage {
public:
    bool hasRoomFor(const Mesh& mesh) const;
    /// The number of its instance, and its first vertex.
    std::pair<uint32_t, uint32_t> add(const Mesh& mesh);
    void set(uint32_t number, const MeshInstance& instance);
    /// What is drawn next is taken from here.
    void bind();

private:
    struct Corner {
        Vertex vertex;
        uint32_t number;
    };
    void growTo(size_t room);

    /// What every chip has room for among the uniforms of a shader, and what two bytes can count.
    static constexpr size_t mostInstances = 16384 / sizeof(MeshInstance), mostCorners = 0x10000;

    std::vector<MeshInstance> instances_ = std::vector<MeshInstance>(mostInstances);
    std::vector<Corner> added_;                             ///< those that the chip has not got
    size_t instanceCount_ = 0, cornerCount_ = 0, room_ = 0; ///< the last for corners, on the chip
    bool changed_ = true;                                   ///< an instance
    GpuHandle array_, vertices_, uniforms_;
};

/// All instances that were ever drawn. A seat is good for one edition: the next begins empty, when much of the pages is
/// of no more use, and is filled with what is seen then.
class MeshPages {
public:
    /// To be called before a picture is drawn.
    void startFrame();
    unsigned edition() const { return edition_; }
    /// A seat that another instance of the mesh has left, or a new one.
    MeshSeat take(const Mesh& mesh);
    /// Nobody will ever draw so many vertices again.
    void waste(size_t vertices) { wasted_ += vertices; }
    MeshPage& operator[](uint32_t page) { return pages_[page]; }

private:
    std::vector<MeshPage> pages_;
    size_t wasted_ = 0;
    unsigned edition_ = 0, driverStart_ = 0;
};

MeshPages& meshPages();

} // namespace engine
