"""The few vectors and matrices that the forms need, named as Blender names its own."""
import math

import numpy as np


class Vector:
    """A point or direction of two or three numbers."""
    __slots__ = ("parts",)

    def __init__(self, parts):
        self.parts = tuple(map(float, parts))

    x = property(lambda self: self.parts[0])
    y = property(lambda self: self.parts[1])
    z = property(lambda self: self.parts[2])
    length = property(lambda self: math.sqrt(self.dot(self)))

    def __iter__(self):
        return iter(self.parts)

    def __len__(self):
        return len(self.parts)

    def __getitem__(self, place):
        return self.parts[place]

    def __add__(self, other):
        return Vector(a + b for a, b in zip(self, other))

    def __sub__(self, other):
        return Vector(a - b for a, b in zip(self, other))

    def __neg__(self):
        return Vector(-a for a in self)

    def __mul__(self, by):
        return Vector(a * by for a in self)

    __rmul__ = __mul__

    def __truediv__(self, by):
        return self * (1 / by)

    def dot(self, other):
        return sum(a * b for a, b in zip(self, other))

    def cross(self, other):
        a, b = self.parts, tuple(other)
        return Vector((a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]))

    def normalized(self):
        return self / (self.length or 1.0)

    def angle(self, other):
        size = self.length * math.sqrt(sum(a * a for a in other))
        return math.acos(max(-1.0, min(1.0, self.dot(other) / size)))

    def orthogonal(self):
        """Any direction across this one."""
        least = min(range(3), key=lambda i: abs(self.parts[i]))
        return self.cross([i == least for i in range(3)])

    def slerp(self, other, share):
        """The direction on the way to another one, by the same angle at each step."""
        turn = self.angle(other)
        if turn < 1e-6:
            return self
        return (self * math.sin((1 - share) * turn) + other * math.sin(share * turn)) / math.sin(turn)


class Matrix:
    """Moves, turns and scales points."""

    def __init__(self, rows):
        self.rows = np.array(rows, dtype=float)

    @staticmethod
    def Identity(size):
        return Matrix(np.eye(size))

    @staticmethod
    def Translation(way):
        made = np.eye(4)
        made[:3, 3] = tuple(way)
        return Matrix(made)

    @staticmethod
    def Diagonal(parts):
        return Matrix(np.diag(parts))

    @staticmethod
    def Rotation(angle, size, axis):
        a, b = {"X": (1, 2), "Y": (2, 0), "Z": (0, 1)}[axis]
        made = np.eye(size)
        made[a, a] = made[b, b] = math.cos(angle)
        made[b, a] = math.sin(angle)
        made[a, b] = -made[b, a]
        return Matrix(made)

    def __matmul__(self, other):
        return Matrix(self.rows @ other.rows)

    def to_3x3(self):
        return self.rows[:3, :3]

    @property
    def translation(self):
        return self.rows[:3, 3]


class Faces:
    """Four-sided faces that a ray may meet."""

    def __init__(self, points, faces):
        corners = np.asarray(points, dtype=float)[faces]
        self.first = np.concatenate([corners[:, 0], corners[:, 0]])
        self.sides = (np.concatenate([corners[:, 1], corners[:, 2]]) - self.first,
                      np.concatenate([corners[:, 2], corners[:, 3]]) - self.first)

    def ray_cast(self, eye, way):
        """Where the ray first meets a face, and the face's normal; or twice None."""
        way = np.array(tuple(way)) / math.sqrt(sum(a * a for a in way))
        one, two = self.sides
        across = np.cross(way, two)
        size = np.einsum("ij,ij->i", one, across)
        size = np.where(np.abs(size) < 1e-14, np.inf, size)
        start = np.array(tuple(eye)) - self.first
        turned = np.cross(start, one)
        u, v = np.einsum("ij,ij->i", start, across) / size, turned @ way / size
        far = np.einsum("ij,ij->i", two, turned) / size
        rim = 1e-9  # no ray slips through between two faces
        far = np.where((u >= -rim) & (v >= -rim) & (u + v <= 1 + rim) & (far > 0), far, np.inf)
        face = int(far.argmin())
        if far[face] == np.inf:
            return None, None
        return Vector(np.array(tuple(eye)) + way * far[face]), Vector(np.cross(one[face], two[face])).normalized()
